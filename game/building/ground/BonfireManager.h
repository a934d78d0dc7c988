#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace building {

// Who stands near a fire is safe from the burrower, and nearer still he recovers.
class BonfireManager final : public engine::Implements<> {
public:
    static inline engine::Global<bool> PlayerInMonsterProtectCircle{false, engine::Renew::WithScene};
    static inline engine::Global<bool> PlayerInHpRegenerationCircle{false, engine::Renew::WithScene};
};

}  // namespace building
