#include "game/world/objects/BarrelManager.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/Aiming.h"
#include "game/actions/weapons/DamageManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/objects/BarrelExploding.h"
#include "game/world/objects/HitByExplosion.h"
#include "game/world/places/MapLocationSignals.h"

#include <cmath>
#include <map>

namespace world {

BarrelManager::BarrelManager(BarrelManagerNeeds needs) : BarrelManagerNeeds(needs) {
    _mapLocationCreated.Listen(this, [this](const std::string& uid, engine::SceneObject& root) {
        _currentLocation = uid;
        for (BarrelExploding* barrel : root.GetAllBelow<BarrelExploding>(engine::Inactive::Include))
            barrel->OnExploded.Listen(this, &BarrelManager::ExplodeBarrel);
    });
}

void BarrelManager::ExplodeBarrel(BarrelExploding& barrel) {
    _analytics.SendBarrelExploded(_currentLocation, barrel.Object().Name());
    const engine::Vector3 place = barrel.GetTransform().Position();
    std::map<int, std::pair<engine::SceneObject*, bool>> reached;  // each once, by its nearest part
    for (engine::Collider* part :
         _physics.Overlap(engine::Probe::Sphere(place, barrel.RadiusPartial()), {.Mask = {"Enemy"}})) {
        engine::SceneObject* thing = actions::TargetAbove(&part->Object());
        if (!thing || thing == &barrel.Object()) continue;
        auto& [object, near] = reached[thing->Id()];
        object = thing;
        near |= Distance(part->GetTransform().Position(), place) < barrel.RadiusFull();
    }
    for (const auto& [id, hit] : reached) Reach(barrel, *hit.first, hit.second);
    HurtPlayer(barrel);
}

void BarrelManager::Reach(BarrelExploding& barrel, engine::SceneObject& thing, bool near) {
    using actions::EDamageSource;
    const float damage = near ? barrel.DamageFull() : barrel.DamagePartial();
    const std::string& name = barrel.Object().Name();
    if (auto* other = thing.Get<BarrelExploding>()) {
        near ? other->TriggerExplode() : other->TriggerFire();
    } else if (thing.Tag() == "IndependentEnemy") {
        _damageManager.AddDamage(thing, damage, EDamageSource::Environment, name);
        _hitByExplosion.Fire(thing, barrel.Object(), damage, near);
    } else if (thing.Tag() == "Enemy") {
        _damageManager.DoDamage(thing, damage, EDamageSource::Environment, name);
    }
}
void BarrelManager::HurtPlayer(const BarrelExploding& barrel) {
    const engine::Vector3 place = barrel.GetTransform().Position();
    const float distance = Distance(_movement.Position(), place);
    if (distance >= barrel.RadiusPartial()) return;
    const int damage =
        static_cast<int>(std::lround(distance < barrel.RadiusFull() ? barrel.DamageFull() : barrel.DamagePartial()));
    _damage.Fire(true, "tntbarrel", damage);
    _damageWithPosition.Fire("tntbarrel", damage, place);
}

}  // namespace world

SERVICE(world::BarrelManager)
