#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Maths.h"

#include <deque>
#include <map>
#include <optional>
#include <set>
#include <string>

namespace app {
class ResourceManager;
}
namespace engine {
class Container;
class Random;
class SceneObject;
}  // namespace engine
namespace framework {
class AsyncActions;
}
namespace loot {
class DropContainerManager;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct UpToRaft;
}  // namespace world

namespace enemies {

class EnemyPlace;
class EnemyTargetsRandomPointsGenerator;
class IndependentEnemyCollector;
struct IIndependentEnemyFabric;
struct IndependentEnemyDyed;
class MapLocationKilledEnemiesSaver;

struct MapLocationEnemySpawnerNeeds {
    using FromContainer = void;
    IIndependentEnemyFabric& _fabric;
    IndependentEnemyCollector& _collector;
    MapLocationKilledEnemiesSaver& _killed;
    EnemyTargetsRandomPointsGenerator& _randomPoints;
    framework::AsyncActions& _asyncActions;
    loot::DropContainerManager& _containers;
    app::ResourceManager& _resources;
    engine::Container& _container;
    engine::Random& _random;
    world::MapLocationCreated& _created;
    world::DownToSurface& _downToSurface;
    world::UpToRaft& _upToRaft;
    world::MapLocationDestroyed& _destroyed;
    IndependentEnemyDyed& _dyed;
};

// Brings the enemies of a place when the player sets foot on it, one in every second frame, and notes who of them dies.
// What the dead had on them outlasts the game's end.
class MapLocationEnemySpawner final : public engine::Implements<>, MapLocationEnemySpawnerNeeds {
public:
    explicit MapLocationEnemySpawner(MapLocationEnemySpawnerNeeds needs);
    engine::SceneObject* TryCreate(EnemyPlace& place);  // at once; none where nothing may appear

private:
    void Fill(const std::string& location, engine::SceneObject& root);
    void CreateNext();
    void LayOutRemains(const std::string& location, engine::SceneObject& root);
    std::optional<engine::Vector3> FindSpotBeside(const EnemyPlace& place) const;

    std::deque<engine::Ref<EnemyPlace>> _queue;
    std::map<std::string, int> _links;  // the object last made at each place, by the place's unique name
    std::set<int> _searched;            // remains that he has looked into
    std::string _lastLocation;
};

}  // namespace enemies
