#pragma once

namespace loot {

// How a node ends, and comes back.
struct IResDestroyer {
    virtual ~IResDestroyer() = default;
    virtual void DestroyMe() = 0;
    virtual bool IsDestroy() const = 0;
    virtual void ResetState() = 0;
};

}  // namespace loot
