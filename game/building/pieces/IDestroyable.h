#pragma once

namespace building {

// For components of a placed piece that want to know when it goes: removed, or together with a raft that is put away.
struct IDestroyable {
    virtual ~IDestroyable() = default;
    virtual void OnDestroyed() = 0;
};

}  // namespace building
