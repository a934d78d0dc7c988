#pragma once
#include "game/framework/tables/Table.h"

#include <vector>

namespace app {
class GameSettings;
}
namespace engine {
class Clock;
class Physics;
class Random;
}  // namespace engine

namespace world {

struct IGetPosition;

struct EnvironmentMobileDataValue {
    std::string Uid, Prefab;
    float Speed = 1;
    float Cooldown = 10;  // until the next one, up to twice as long
    float Distance = 10;  // aside of the player, up to twice as far
    float Lifetime = 10;
    bool UsePhysics = false;
    FIELDS(Uid, Prefab, Speed, Cooldown, Distance, Lifetime, UsePhysics)
};
class EnvironmentMobileData final : public engine::Trackable {
public:
    float SpawnRange = 100, DestroyRange = 100;
    std::vector<EnvironmentMobileDataValue> List;
    FIELDS(SpawnRange, DestroyRange, List)
};

struct EnvironmentMobileGeneratorNeeds {
    using FromContainer = void;
    EnvironmentMobileData& _data;
    IGetPosition& _position;
    app::GameSettings& _settings;
    engine::Container& _container;
    engine::Physics& _physics;
    engine::Random& _random;
    engine::Clock& _clock;
};

// Could let the wind bring light things past the player. Nobody asks it to.
class EnvironmentMobileGenerator final : public engine::Implements<>, EnvironmentMobileGeneratorNeeds {
public:
    explicit EnvironmentMobileGenerator(EnvironmentMobileGeneratorNeeds needs);
    engine::SceneObject* Spawn();  // the next thing that is due; null when none is, or no sand lies there

private:
    double NextTime(const EnvironmentMobileDataValue& row) const;
    bool FindSand(engine::Vector3& place) const;
    std::vector<double> _timers;  // of each row
    engine::Ref<engine::SceneObject> _parent;
};

}  // namespace world
