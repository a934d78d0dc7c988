#pragma once

namespace building {

// Components of a placed piece that want to know when it goes: removed, or with the raft that is put away.
struct IDestroyable {
    virtual ~IDestroyable() = default;
    virtual void OnDestroyed() = 0;
};

}  // namespace building
