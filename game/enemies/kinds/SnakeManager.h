#pragma once
#include "game/enemies/core/IndependentEnemyManager.h"

namespace enemies {

// Runs a snake: it never moves from its place, and strikes whoever comes near.
class SnakeManager final : public IndependentEnemyManager {
    void OnTargetDetect(creatures::IEnemyTarget& target) override;
};

}  // namespace enemies
