#pragma once
#include "engine/container/Requests.h"

namespace app {
class ResourceManager;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Physics;
}
namespace world {
struct ILocationInteractionsProxy;
struct IslandSpawned;
}  // namespace world

namespace npc {

class NpcSpawnPointComponent;
class NpcSpawnState;
class NpcView;
struct DialogStateChanged;
struct INpcController;
struct INpcMarkerController;
struct INpcSpawnPointState;

struct NpcSpawnSystemNeeds {
    using FromContainer = void;
    engine::All<INpcSpawnPointState> _points;
    NpcSpawnState& _state;
    INpcController& _people;
    INpcMarkerController& _markers;
    world::ILocationInteractionsProxy& _interactions;
    app::StatisticsHappened& _statisticsHappened;
    world::IslandSpawned& _islandSpawned;
    DialogStateChanged& _dialogStateChanged;
    engine::Container& _container;
    app::ResourceManager& _resources;
    engine::Physics& _physics;
};

// Puts people where they belong, as far as these places are there.
class NpcSpawnSystem final : public engine::Implements<>, NpcSpawnSystemNeeds {
public:
    explicit NpcSpawnSystem(NpcSpawnSystemNeeds needs);
    void InitSpawnPoints();     // of the place that has just come
    void AddNpc(NpcView& npc);  // somebody whom others brought; who is known stays as he is

private:
    void Settle(NpcSpawnPointComponent& point);
    void Place(NpcSpawnPointComponent& point);
    void Remove(NpcSpawnPointComponent& point);
    bool _isTalk = false;
};

}  // namespace npc
