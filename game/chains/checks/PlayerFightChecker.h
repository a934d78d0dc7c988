#pragma once
#include "engine/container/Container.h"

namespace chains {

// Whether an enemy is after the player.
class PlayerFightChecker final : public engine::Implements<> {
public:
    bool IsInFight() const { return false; }
};

}  // namespace chains
