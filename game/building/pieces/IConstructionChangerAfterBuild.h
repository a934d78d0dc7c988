#pragma once

namespace building {

// A component of a piece that is another once it stands: a fire burns.
struct IConstructionChangerAfterBuild {
    virtual ~IConstructionChangerAfterBuild() = default;
    virtual void Change() = 0;
};

}  // namespace building
