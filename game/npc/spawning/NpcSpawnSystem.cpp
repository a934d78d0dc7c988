#include "game/npc/spawning/NpcSpawnSystem.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/spawning/INpcController.h"
#include "game/npc/spawning/INpcMarkerController.h"
#include "game/npc/spawning/NpcMarkerView.h"
#include "game/npc/spawning/NpcSpawnPointStates.h"
#include "game/npc/spawning/NpcSpawnState.h"
#include "game/npc/spawning/NpcView.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/zones/ZoneSignals.h"

namespace npc {

NpcSpawnSystem::NpcSpawnSystem(NpcSpawnSystemNeeds needs) : NpcSpawnSystemNeeds(std::move(needs)) {
    _statisticsHappened.Listen(this, [this](const std::string& key, int) {
        if (_state.Hear(key)) InitSpawnPoints();
    });
    _islandSpawned.Listen(this, [this](engine::SceneObject&) { InitSpawnPoints(); });
    _dialogStateChanged.Listen(this, [this](EDialogState state) {
        _isTalk = state != EDialogState::End;
        InitSpawnPoints();
    });
}

void NpcSpawnSystem::InitSpawnPoints() {
    if (_isTalk) return;  // nobody goes while he is spoken to
    for (INpcSpawnPointState* state : _points)
        for (const auto& [uid, points] : state->Points().GetAll())
            for (const auto& point : points)
                if (point) Settle(*point);
}

void NpcSpawnSystem::Settle(NpcSpawnPointComponent& point) {
    const NpcSpawnModel* who = _state.WhoStandsAt(point.Uid);
    if (point.Npc && who && who->NpcPrefabName == point.NpcPrefabName) return;
    if (point.Npc) Remove(point);
    if (!who) return;
    point.NpcPrefabName = who->NpcPrefabName;
    Place(point);
}

void NpcSpawnSystem::Place(NpcSpawnPointComponent& point) {
    const auto prefab = _resources.GetPrefab(app::ResourceFolders::Npc, point.NpcPrefabName);
    if (!prefab) return;
    engine::Vector3 position = point.GetTransform().Position();
    if (point.WithDownPos)
        if (const engine::Hit ground = _physics.Ray({position + engine::Vector3{0, 0.1f, 0}, -engine::Vector3::Up()},
                                                    {.Length = 50, .Mask = engine::Layers::All(), .Triggers = false}))
            position = ground.Point;
    engine::SceneObject& object =
        engine::Instantiate(_container, prefab->Object(),
                            {.Parent = &point.Object(), .Position = position, .Rotation = engine::Quaternion()});
    auto* npc = object.Get<NpcView>();
    if (!npc) {
        engine::LogError("The template Npc/" + point.NpcPrefabName + " has no NpcView");
        return object.Destroy();
    }
    npc->Init();  // also one that still sleeps
    if (point.LookPoint) {
        const engine::Vector3 look = point.LookPoint->Position();
        object.GetTransform().LookAt({look.x, position.y, look.z});
    }
    point.Npc = npc;
    AddNpc(*npc);
}

void NpcSpawnSystem::AddNpc(NpcView& npc) {
    if (!_people.Add(npc)) return;
    if (npc.Marker()) _markers.Add(*npc.Marker());
    _interactions.Add(npc.Lio(), true);
}

void NpcSpawnSystem::Remove(NpcSpawnPointComponent& point) {
    _people.Remove(*point.Npc);
    if (point.Npc->Marker()) _markers.Remove(*point.Npc->Marker());
    point.Npc->Lio().FireDestroy();
    point.Npc->Object().Destroy();
    point.Npc = nullptr;
}

}  // namespace npc

SERVICE(npc::NpcSpawnSystem)
