#include "game/world/dormant/EnvironmentMobileGenerator.h"

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/settings/GameSettings.h"
#include "game/world/objects/MovableEnvironment.h"

#include <algorithm>

namespace world {

using engine::Vector3;

EnvironmentMobileGenerator::EnvironmentMobileGenerator(EnvironmentMobileGeneratorNeeds needs)
    : EnvironmentMobileGeneratorNeeds(needs) {
    for (const EnvironmentMobileDataValue& row : _data.List) _timers.push_back(NextTime(row));
}
double EnvironmentMobileGenerator::NextTime(const EnvironmentMobileDataValue& row) const {
    return _clock.Game() + _random.Float(row.Cooldown, 2 * row.Cooldown);
}

engine::SceneObject* EnvironmentMobileGenerator::Spawn() {
    const auto due = std::ranges::min_element(_timers);
    if (due == _timers.end() || _clock.Game() < *due) return nullptr;
    const EnvironmentMobileDataValue& row = _data.List[due - _timers.begin()];
    *due = NextTime(row);

    const float aside = _random.Float(row.Distance, 2 * row.Distance);
    Vector3 place = _position.GetStartPosition() + Vector3{-_data.SpawnRange, 0, _random.Chance(0.5f) ? aside : -aside};
    auto& world = _physics.GetWorld();
    const auto look = world.Get<engine::Resources>().Get<engine::Template>(row.Prefab);
    if (!look || !FindSand(place)) return nullptr;

    if (!_parent) _parent = &world.Make("EnvironmentMobile");
    engine::SceneObject& thing =
        engine::Instantiate(_container, look->Object(), {.Parent = _parent.Get(), .Position = place});
    thing.GetTransform().SetLocalScale(Vector3::One() * _random.Float(0.75f, 1));
    if (auto* properties = thing.Get<EnvironmentMobilePrefabProperties>()) {
        properties->Speed = row.Speed, properties->Lifetime = row.Lifetime, properties->UsePhysics = row.UsePhysics;
        properties->DestroyRange = _data.DestroyRange;
    }
    return &thing;
}
// Finds none at the lowest level of the graphics.
bool EnvironmentMobileGenerator::FindSand(Vector3& place) const {
    constexpr float height = 15, reach = 20;
    if (_settings.Graphics() <= 1) return false;
    const engine::Hit ground = _physics.Ray({{place.x, height, place.z}, -Vector3::Up()}, {.Length = reach});
    if (!ground || ground.Object()->Tag() != "Sand") return false;
    place = ground.Point;
    return true;
}

}  // namespace world

TABLE(world::EnvironmentMobileData, "EnvironmentMobileData")
SERVICE(world::EnvironmentMobileGenerator)
