/*
 * Declares the keeper of all announced targets. It holds them by Ref and does not own them. No
 * question is const, since each one first clears the list of targets that are gone, and GetAll
 * also reorders it.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

namespace creatures {

struct EnemyTargetCreate;

class EnemyTargetsManager final : public engine::Implements<IEnemyTargetsManager> {
public:
    explicit EnemyTargetsManager(EnemyTargetCreate& created);
    IEnemyTarget* GetMorePriority(const Kinds& kinds) override;
    Targets GetSomeMorePriority(const Kinds& kinds) override;
    Targets GetAll() override;
    Targets GetOnlyMyTargets(const Kinds& kinds) override;

private:
    void Add(IEnemyTarget& target);
    void Remove(const IEnemyTarget& target);
    void ForgetGone();  // targets that go with their scene don't tell of their end
    std::vector<engine::Ref<IEnemyTarget>> _targets;
};

}  // namespace creatures
