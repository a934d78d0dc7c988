#include "game/enemies/spawning/EnemyTargetsRandomPointsGenerator.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/spawning/EnemyPlace.h"

#include <cmath>

namespace enemies {

void EnemyTargetsRandomPointsGenerator::Generate(EnemyWithRandomWaypointsPlace& place) {
    if (place.Unique.empty() || place.MaxRadius <= 0 || place.MaxPoints < 1)
        return engine::LogError("wrong component " + place.Object().Name());
    for (const auto* old : place.Object().GetAllBelow<creatures::CustomWayPointEnemyTarget>()) old->Object().Destroy();

    const engine::Vector3 middle = place.GetTransform().Position();
    const auto pick = [&] {
        const float radius = _random.Float(0.2f, place.MaxRadius), angle = _random.Float(0, 2 * engine::Pi);
        return middle + engine::Vector3{std::cos(angle), 0, std::sin(angle)} * radius;
    };
    engine::Vector3 last = middle;
    for (int priority = place.MaxPoints * 10; priority > 0; priority -= 10) {
        constexpr float apart = 5;
        engine::Vector3 point = pick();
        for (int tries = 1; tries < 10 && Distance(point, last) <= apart; ++tries) point = pick();
        last = point;
        engine::SceneObject& object = place.Object().AddChild(engine::Format("Point{0}", priority));
        object.GetTransform().SetPosition(point);
        auto& target = object.Add<creatures::CustomWayPointEnemyTarget>();
        target.Unique = place.Unique;
        target.SetPriority(priority);
        _created.Fire(target);
    }
}

}  // namespace enemies

SERVICE(enemies::EnemyTargetsRandomPointsGenerator)
