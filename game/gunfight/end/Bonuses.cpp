/*
 * Turns hits into bonuses and bonuses into gains. A hit on a coin or a med kit goes through the
 * manager to the collector of that type, which counts it and sends a flying message; a hit on
 * anything else but an enemy may drop a new bonus. The count of collected coins flows back into
 * Drop, where it limits further coins.
 */
#include "game/gunfight/end/Bonuses.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/hud/FlyMessages.h"

#include <array>

namespace gunfight {

void GunFightCoinBonusCollector::Collect(engine::Vector3 place) {
    ++_collected;
    _flyMessage.Fire({GunFightFlyMessageType::Coin, "+1", place});
}

void GunFightMedKitCollector::Collect(engine::Vector3 place) {
    // One constant feeds both the health signal and the "+100" text, so the message can't differ
    // from what is given.
    constexpr int health = 100;
    _addHealth.Fire(health);
    _flyMessage.Fire({GunFightFlyMessageType::Health, "+" + engine::ToText(health), place});
    ++_collected;
}

// --- Collecting ---

IBonusCollector* GunFightBonusCollectorManager::Find(GunFightTargetType type) const {
    // The first collector of a type wins; a second one of the same type would never be asked.
    for (IBonusCollector* collector : _collectors)
        if (collector->Type() == type) return collector;
    return nullptr;
}
void GunFightBonusCollectorManager::Collect(GunFightTargetType type, engine::Vector3 place) {
    if (auto* collector = Find(type)) collector->Collect(place);
}
int GunFightBonusCollectorManager::GetCollected(GunFightTargetType type) const {
    const auto* collector = Find(type);
    // A type without a collector counts as 0, so without a coin collector the limit in Drop would
    // never be reached.
    return collector ? collector->GetCollected() : 0;
}

// --- Dropping ---

GunFightBonusCreator::GunFightBonusCreator(GunFightTargetHitSignal& targetHit,
                                           GunFightBonusCollectorManager& collectors, engine::Random& random,
                                           engine::World& world)
    : _collectors(collectors), _random(random), _world(world) {
    targetHit.Listen(this, &GunFightBonusCreator::OnHit);
}

void GunFightBonusCreator::OnHit(GunFightTarget& target) {
    const GunFightTargetType type = target.Type();
    // These two are bonuses already and are taken by the hit. Enemies fall through both branches:
    // a hit on one drops nothing here.
    if (type == GunFightTargetType::MedKit || type == GunFightTargetType::Coin)
        _collectors.Collect(type, target.GetTransform().Position());
    else if (type != GunFightTargetType::Enemy)
        Drop(target);
}
void GunFightBonusCreator::Drop(const GunFightTarget& target) {
    constexpr std::array<int, 3> maxCoins{3, 6, 10};  // that can be taken in a stage
    constexpr int oneOf = 6;
    const engine::Vector3 place = target.GetTransform().Position();
    // Leaves before the coin limit and the chance are looked at, so a med kit falls at each such
    // hit.
    if (target.Type() == GunFightTargetType::ObjectWithMedKit)
        return CreateBonus("GunFightMedKit", place + engine::Vector3::Up() * 0.3f);
    const int stage = StageOf(GunFightLoadManager::CurrentLocation());
    // Stages count from 1 and must lie within 1 to 3, or at() throws. Stage 2 reads maxCoins[1],
    // which is 6: with 5 coins collected another may still drop, with 6 none does. What counts is
    // coins collected, not coins dropped.
    if (_collectors.GetCollected(GunFightTargetType::Coin) >= maxCoins.at(static_cast<std::size_t>(stage - 1))) return;
    if (_random.Int(0, oneOf) == 0) CreateBonus("GunFightRuby3D", place - engine::Vector3::Up() * 0.3f);
}
void GunFightBonusCreator::CreateBonus(const char* name, engine::Vector3 place) {
    // Made with the first bonus and then kept as the parent of the later ones, so a level without
    // drops gets no empty object.
    if (!_base) _base = &_world.Make("Bonuses");
    const auto bonus = _world.Get<engine::Resources>().Get<engine::Template>(std::string("Pickables/") + name);
    engine::Instantiate(bonus->Object(), {.Parent = _base.Get(), .Position = place});
}

}  // namespace gunfight

SERVICE(gunfight::GunFightCoinBonusCollector)
SERVICE(gunfight::GunFightMedKitCollector)
SERVICE(gunfight::GunFightBonusCollectorManager)
SERVICE(gunfight::GunFightBonusCreator)
