#pragma once
#include "engine/container/Container.h"

namespace creatures {
struct AdaptiveDifficultyRankChange;
}

namespace enemies {

class IndependentEnemyCollector;
struct IIndependentEnemyFabric;

// When the difficulty changes, every calm enemy becomes as strong as it asks for, and gets its whole health back.
class IndependentEnemyRefreshDifficulty final : public engine::Implements<> {
public:
    IndependentEnemyRefreshDifficulty(creatures::AdaptiveDifficultyRankChange& rankChange,
                                      IndependentEnemyCollector& collector, IIndependentEnemyFabric& fabric);
};

}  // namespace enemies
