#include "game/enemies/spawning/MapLocationEnemySpawner.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IEnemyCustomWaypoints.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemyForQuest.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/enemies/spawning/EnemyTargetsRandomPointsGenerator.h"
#include "game/enemies/spawning/MapLocationKilledEnemiesSaver.h"
#include "game/framework/routines/AsyncActions.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"
#include "game/world/zones/ZoneSignals.h"

#include <cmath>

namespace enemies {

using Prohibited = world::MapLocationsProhibitedPlacesManager;

MapLocationEnemySpawner::MapLocationEnemySpawner(MapLocationEnemySpawnerNeeds needs)
    : MapLocationEnemySpawnerNeeds(needs) {
    _created.Listen(this, &MapLocationEnemySpawner::Fill);
    _created.Listen(this, &MapLocationEnemySpawner::LayOutRemains);
    _downToSurface.Listen(this, &MapLocationEnemySpawner::Fill);
    _upToRaft.Listen(this, [this](const std::string&) {
        _queue.clear();
        _killed.ForgetRemains(_lastLocation);  // all bodies go now, with what they have
    });
    _destroyed.Listen(this, [this](const std::string&) { _queue.clear(); });
    _dyed.Listen(this, [this](creatures::IEnemyModel& body, engine::SceneObject& enemy) {
        for (const auto& [unique, id] : _links)
            if (id == enemy.Id())
                return _killed.KillEnemy(_lastLocation, unique, body.Model() ? body.Model()->ContainerId : "",
                                         enemy.GetTransform().Position());
    });
    _containers.OpenContainerCommand().Listen(this, [this](loot::Container& opened) {
        const engine::SceneObject& body = *_containers.CurrentObject();
        if (_searched.insert(body.Id()).second)
            _killed.Search(_lastLocation, opened.Uid, body.GetTransform().Position());
    });
}

void MapLocationEnemySpawner::Fill(const std::string& location, engine::SceneObject& root) {
    _lastLocation = location;
    _queue.clear();
    for (EnemyPlace* place : root.GetAllBelow<EnemyPlace>()) {
        const engine::Vector3 at = place->GetTransform().Position();
        if (_killed.IsEnemyKilled(location, at)) continue;
        _killed.AddEnemy(location, at);
        const auto link = _links.find(MapLocationKilledEnemiesSaver::GetUnique(at));
        if (link == _links.end() || !_collector.TryGet(link->second)) _queue.emplace_back(place);
    }
    if (_queue.empty()) return;
    _asyncActions.Add({{this, &MapLocationEnemySpawner::CreateNext}, static_cast<int>(_queue.size()), 2});
}
// Bodies don't outlast the game's end, but what they had does: in a sack where each fell.
void MapLocationEnemySpawner::LayOutRemains(const std::string& location, engine::SceneObject&) {
    engine::SceneObject& place = _collector.GetEnemiesPlace().Object();
    const auto sack = _resources.GetPrefab(app::ResourceFolders::Enemy, "Remains");
    for (const EnemyPlaceSaveValue& dead : _killed.Unsearched(location))
        engine::Instantiate(_container, sack->Object(), {.Parent = &place, .Position = dead.Fell})
            .Get<IndependentEnemyDropContainer>()
            ->Create(dead.Remains);
}
void MapLocationEnemySpawner::CreateNext() {
    if (_queue.empty()) return;
    const engine::Ref<EnemyPlace> place = _queue.front();
    _queue.pop_front();
    if (place) TryCreate(*place);
}

// Where the player has built, nobody appears. But whom a story waits for comes beside the building.
std::optional<engine::Vector3> MapLocationEnemySpawner::FindSpotBeside(const EnemyPlace& place) const {
    const engine::Vector3 own = place.GetTransform().Position();
    const engine::SceneObject& object = place.Object();
    const bool isAwaited = object.GetBelow<quests::QuestPoint>(engine::Inactive::Include) ||
                           object.Get<IndependentEnemyForQuest>() || object.Get<quests::EnemyGroup>();
    if (!isAwaited || !Prohibited::IsPlaceProhibited(own)) return std::nullopt;
    constexpr float furthest = 60;
    constexpr int directions = 12;
    for (float radius = 2; radius < furthest; radius += 2)
        for (int i = 0; i < directions; ++i) {
            const float angle = 2 * engine::Pi * static_cast<float>(i) / directions;
            const engine::Vector3 spot = own + engine::Vector3{std::cos(angle), 0, std::sin(angle)} * radius;
            if (!Prohibited::IsPlaceProhibited(spot)) return spot;
        }
    return std::nullopt;
}

engine::SceneObject* MapLocationEnemySpawner::TryCreate(EnemyPlace& place) {
    const engine::Vector3 at = place.GetTransform().Position();
    const auto create = [&](engine::Vector3 spot) {
        return _fabric.Create(place.EnemyUid, spot, place.GetTransform().LocalEulerAngles(), place.ApplyDownPosition);
    };
    engine::SceneObject* enemy = create(at);  // a gate comes wherever he has built
    if (!enemy)
        if (const auto spot = FindSpotBeside(place)) enemy = create(*spot);
    if (!enemy) return nullptr;
    if (place.ApplyRandomRotation)
        enemy->GetTransform().SetEulerAngles({0, static_cast<float>(_random.Int(0, 360)), 0});

    if (const auto* quest = place.Get<IndependentEnemyForQuest>())
        enemy->GetOrAdd<IndependentEnemyForQuest>().QuestUid = quest->QuestUid;
    if (auto* point = enemy->GetBelow<quests::QuestPoint>()) {
        if (const auto* own = place.Object().GetBelow<quests::QuestPoint>(engine::Inactive::Include))
            point->SetUid(own->Uid());
        else
            point->Destroy();
    }
    if (auto* route = enemy->Get<IEnemyCustomWaypoints>()) {
        if (const auto* fixed = dynamic_cast<EnemyWithWaypointsPlace*>(&place)) route->SetUnique(fixed->Unique);
        if (auto* random = dynamic_cast<EnemyWithRandomWaypointsPlace*>(&place)) {
            route->SetUnique(random->Unique);
            _randomPoints.Generate(*random);
        }
    }
    _links[MapLocationKilledEnemiesSaver::GetUnique(at)] = place.EnemyInstanceId = enemy->Id();
    return enemy;
}

}  // namespace enemies

SERVICE(enemies::MapLocationEnemySpawner)
