#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>
#include <vector>

namespace loot {

// The panel of a lock that is filled. Who opens one sets LockUid, then opens the sectioned backpack with UID; once it
// is full, the statistics tell "repair." and the lock's uid.
class LongUnlockManager final : public engine::Implements<> {
public:
    static constexpr const char* UID = "LongUnlock";
    static constexpr const char* REPAIR = "repair.";
    // A row's uid, or that, a dot and more: several locks of one kind.
    static inline engine::Global<std::string> LockUid{{}, engine::Renew::WithScene};

    std::vector<std::string> GetNeededItems() const { return {}; }
};

}  // namespace loot
