#pragma once
#include "game/creatures/targets/IEnemyTarget.h"

#include <vector>

namespace creatures {

// All that enemies go for. Whoever keeps a target holds it by Ref: a bait may burst at any time.
struct IEnemyTargetsManager {
    using Kinds = std::vector<EnemyTargetType>;
    using Targets = std::vector<IEnemyTarget*>;

    virtual ~IEnemyTargetsManager() = default;
    virtual IEnemyTarget* GetMorePriority(const Kinds& kinds) = 0;  // the best of them, or none
    virtual Targets GetSomeMorePriority(const Kinds& kinds) = 0;    // all, of any kind, that are as good as that one
    virtual Targets GetAll() = 0;                                   // the best first
    virtual Targets GetOnlyMyTargets(const Kinds& kinds) = 0;       // as they came
};

}  // namespace creatures
