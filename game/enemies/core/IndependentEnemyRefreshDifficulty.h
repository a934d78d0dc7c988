#pragma once
#include "engine/container/Container.h"

namespace creatures {
struct AdaptiveDifficultyRankChange;
}

namespace enemies {

class IndependentEnemyCollector;
struct IIndependentEnemyFabric;

// Who is calm when the difficulty changes is made anew: as strong as it says now, and whole.
class IndependentEnemyRefreshDifficulty final : public engine::Implements<> {
public:
    IndependentEnemyRefreshDifficulty(creatures::AdaptiveDifficultyRankChange& rankChange,
                                      IndependentEnemyCollector& collector, IIndependentEnemyFabric& fabric);
};

}  // namespace enemies
