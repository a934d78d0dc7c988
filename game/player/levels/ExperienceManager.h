#pragma once
#include "engine/container/Container.h"

namespace player {

enum class ExpType;
class PlayerManager;

// Who wants to give experience fires AddExperience or AddQuantityExperience. Nobody collects it yet.
class ExperienceManager final : public engine::Implements<> {
public:
    explicit ExperienceManager(PlayerManager& playerManager) : _playerManager(playerManager) {}
    int PlayerLevel() const;                              // as shown: from 1 on
    int GetAmountExperience(ExpType) const { return 0; }  // that one such event gives now

private:
    PlayerManager& _playerManager;
};

}  // namespace player
