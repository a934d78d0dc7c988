#pragma once

namespace world {

// A fence of a place. It acts a second after it was switched on.
struct IWorldBorder {
    virtual ~IWorldBorder() = default;
    virtual void Activate(bool on) = 0;
};

}  // namespace world
