#pragma once
// What falls out of crates and pockets, and is collected by shooting it.

#include "engine/container/Container.h"
#include "engine/container/Requests.h"
#include "engine/core/Maths.h"
#include "game/gunfight/hud/IGunFightHealth.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace engine {
class Random;
class World;
}  // namespace engine

namespace gunfight {

struct GunFightFlyMessageSignal;

struct IBonusCollector {
    virtual ~IBonusCollector() = default;
    virtual GunFightTargetType Type() const = 0;
    virtual void Collect(engine::Vector3 place) = 0;
    virtual int GetCollected() const = 0;
};

class GunFightCoinBonusCollector final : public engine::Implements<IBonusCollector> {
public:
    explicit GunFightCoinBonusCollector(GunFightFlyMessageSignal& flyMessage) : _flyMessage(flyMessage) {}
    GunFightTargetType Type() const override { return GunFightTargetType::Coin; }
    void Collect(engine::Vector3 place) override;
    int GetCollected() const override { return _collected; }

private:
    GunFightFlyMessageSignal& _flyMessage;
    int _collected = 0;
};

class GunFightMedKitCollector final : public engine::Implements<IBonusCollector> {
public:
    GunFightMedKitCollector(GunFightAddHealthSignal& addHealth, GunFightFlyMessageSignal& flyMessage)
        : _addHealth(addHealth), _flyMessage(flyMessage) {}
    GunFightTargetType Type() const override { return GunFightTargetType::MedKit; }
    void Collect(engine::Vector3 place) override;
    int GetCollected() const override { return _collected; }

private:
    GunFightAddHealthSignal& _addHealth;
    GunFightFlyMessageSignal& _flyMessage;
    int _collected = 0;
};

class GunFightBonusCollectorManager final : public engine::Implements<> {
public:
    explicit GunFightBonusCollectorManager(engine::All<IBonusCollector> collectors)
        : _collectors(std::move(collectors)) {}
    void Collect(GunFightTargetType type, engine::Vector3 place);  // nothing, where nobody collects such
    int GetCollected(GunFightTargetType type) const;

private:
    IBonusCollector* Find(GunFightTargetType type) const;
    const engine::All<IBonusCollector> _collectors;
};

// A crate with a medicine bag drops it. Any other crate, and a head, drops a dublon in one of six cases, as long as the
// level has any left.
class GunFightBonusCreator final : public engine::Implements<> {
public:
    GunFightBonusCreator(GunFightTargetHitSignal& targetHit, GunFightBonusCollectorManager& collectors,
                         engine::Random& random, engine::World& world);

private:
    void OnHit(GunFightTarget& target);
    void Drop(const GunFightTarget& target);
    void CreateBonus(const char* name, engine::Vector3 place);
    GunFightBonusCollectorManager& _collectors;
    engine::Random& _random;
    engine::World& _world;
    engine::Ref<engine::SceneObject> _base;
};

}  // namespace gunfight
