#pragma once

namespace loot {

// What a node shows of the blows that it takes.
struct IResHit {
    virtual ~IResHit() = default;
    virtual void Hit() = 0;
    virtual void Show(int /*left*/, int /*whole*/) {}  // how it looks with so many blows left
};

}  // namespace loot
