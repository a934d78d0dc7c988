/*
 * Keeps the list of targets and picks from it by kind and priority. Targets come in through
 * EnemyTargetCreate and go out through their own end signal; what left without a signal is dropped
 * before each question. The pointers handed out are plain, so they are for use at once.
 */
#include "game/creatures/targets/EnemyTargetsManager.h"

#include "engine/container/Service.h"
#include "game/creatures/targets/EnemyTargets.h"

#include <algorithm>

namespace creatures {

EnemyTargetsManager::EnemyTargetsManager(EnemyTargetCreate& created) {
    created.Listen(this, &EnemyTargetsManager::Add);
}
void EnemyTargetsManager::Add(IEnemyTarget& target) {
    // A target announced twice would otherwise be listed and listened to twice.
    if (std::ranges::find(_targets, &target, &engine::Ref<IEnemyTarget>::Get) != _targets.end()) return;
    _targets.emplace_back(&target);
    target.ListenOnDestroy({this, [this](IEnemyTarget& gone) { Remove(gone); }});
}
void EnemyTargetsManager::Remove(const IEnemyTarget& target) {
    std::erase_if(_targets, [&](const auto& each) { return each.Get() == &target; });
}
void EnemyTargetsManager::ForgetGone() {
    // The empty Ref has to be tested first, as IsDestroyed can't be asked of an object that is
    // gone.
    std::erase_if(_targets, [](const auto& each) { return !each || each->IsDestroyed(); });
}

IEnemyTargetsManager::Targets EnemyTargetsManager::GetOnlyMyTargets(const Kinds& kinds) {
    ForgetGone();
    Targets mine;
    for (const auto& each : _targets)
        if (std::ranges::find(kinds, each->MyType()) != kinds.end()) mine.push_back(each.Get());
    return mine;
}
IEnemyTarget* EnemyTargetsManager::GetMorePriority(const Kinds& kinds) {
    const Targets mine = GetOnlyMyTargets(kinds);
    // Among equals the first in the list wins: of 15, 150 and 150 it is the second.
    const auto best = std::ranges::max_element(mine, {}, &IEnemyTarget::Priority);
    return best == mine.end() ? nullptr : *best;
}
IEnemyTargetsManager::Targets EnemyTargetsManager::GetSomeMorePriority(const Kinds& kinds) {
    Targets equals;
    // Compares numbers, not kinds: asked for BotsGroup1 alone, it also returns targets of
    // BotsGroup2, as both have 150. GetMorePriority has already dropped the gone ones, so the loop
    // needs no check.
    if (const IEnemyTarget* best = GetMorePriority(kinds))
        for (const auto& each : _targets)
            if (each->Priority() == best->Priority()) equals.push_back(each.Get());
    return equals;
}
IEnemyTargetsManager::Targets EnemyTargetsManager::GetAll() {
    ForgetGone();
    // Sorts the kept list itself; equals stay in the order they had.
    std::ranges::stable_sort(_targets, std::ranges::greater(), [](const auto& each) { return each->Priority(); });
    Targets all;
    for (const auto& each : _targets) all.push_back(each.Get());
    return all;
}

}  // namespace creatures

SERVICE(creatures::EnemyTargetsManager)
