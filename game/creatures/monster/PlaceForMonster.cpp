#include "game/creatures/monster/PlaceForMonster.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/building/ground/BonfireManager.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

#include <algorithm>

namespace creatures {

using engine::Vector3;

IEnemyTarget* PlaceForMonster::GetTarget() const {
    return _targetsManager.GetMorePriority({EnemyTargetType::Player, EnemyTargetType::Baits});
}

PlaceForMonster::Place PlaceForMonster::GetTowardsTarget(engine::Quaternion& rotation) const {
    const IEnemyTarget* target = GetTarget();
    if (!target) return {};
    const auto distance = static_cast<float>(MinMaxRadiusAppear.Random(_random)),
               angle = static_cast<float>(MinMaxAngle.Random(_random));
    rotation = engine::Quaternion::Euler(0, target->GetRotation().EulerAngles().y + angle, 0);
    return target->GetPosition() + rotation * Vector3::Forward() * distance;
}
PlaceForMonster::Place PlaceForMonster::GetBehindPlayer(Vector3 from) const {
    const IEnemyTarget* target = GetTarget();
    if (!target) return {};
    const Vector3 there = target->GetPosition();
    return there + (there - from).Normalized() * static_cast<float>(MinMaxRadiusUndig.Random(_random));
}
PlaceForMonster::Place PlaceForMonster::GetRandomFromPlayer() const {
    const IEnemyTarget* target = GetTarget();
    if (!target) return {};
    const engine::Vector2 aside = _random.InCircle() * static_cast<float>(MinMaxRadiusUndig.Max);
    return target->GetPosition() + Vector3{aside.x, 0, aside.y};
}

// Something may lie over the sand, like a roof, as long as there is room for the burrower.
PlaceForMonster::Place PlaceForMonster::GetPositionOnSand(Place place) const {
    constexpr float above = 140, length = 150, radius = 1;
    if (!place) return {};
    const auto below = _physics.SweepAll(engine::Probe::Sphere(*place + Vector3::Up() * above, radius), -Vector3::Up(),
                                         {.Length = length});
    for (const engine::Hit& hit : below) {
        if (hit.Object()->Tag() != "Sand") continue;
        const Vector3 sand{place->x, hit.Point.y, place->z};
        return HasRoom(sand) ? Place(sand) : Place();
    }
    return {};
}
bool PlaceForMonster::HasRoom(Vector3 sand) const {
    constexpr float middle = 1, radius = 0.5f;
    const auto there =
        _physics.Overlap(engine::Probe::Sphere(sand + Vector3::Up() * middle, radius), {.Triggers = false});
    return std::ranges::all_of(there, [](const auto* each) { return each->Object().Tag() == "Sand"; });
}

bool PlaceForMonster::RestrictedArea(Place place, float radius) {
    constexpr float length = 20;
    _reason.clear();
    if (!GetTarget())
        _reason = "No target";
    else if (!place)
        _reason = "No sand";
    else if (building::BonfireManager::PlayerInMonsterProtectCircle)
        _reason = "Build";
    else
        for (const engine::Hit& hit : _physics.SweepAll(engine::Probe::Sphere(*place, radius), -Vector3::Up(),
                                                        {.Length = length, .Mask = engine::Layers::All()})) {
            const std::string& tag = hit.Object()->Tag();
            if (tag != "Build" && tag != "Wood") continue;
            _reason = tag;
            break;
        }
    return !_reason.empty();
}

}  // namespace creatures

SERVICE(creatures::PlaceForMonster)
