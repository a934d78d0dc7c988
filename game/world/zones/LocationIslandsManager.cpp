#include "game/world/zones/LocationIslandsManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/recall/RecallPortalAnimator.h"
#include "game/world/zones/LocationIslandBuildHelper.h"
#include "game/world/zones/LocationTravelSaver.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/TravelCostsProgression.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>
#include <cmath>
#include <functional>

namespace world {

using building::NewBuildKey;

LocationIslandsManager::LocationIslandsManager(LocationIslandsManagerNeeds needs)
    : LocationIslandsManagerNeeds(needs), _lastStamina(_stamina.GetCurrent()) {
    _longUnlockCompleted.Listen(this, &LocationIslandsManager::OnMended);
    _stamina.ListenChangeStamina({this, &LocationIslandsManager::OnStamina});
    if (engine::SceneObject* driftwood = _raft.Satellites())
        driftwood->Enabled().Listen(this, &LocationIslandsManager::JoinIslands);

    // Pieces that a killed game has left marked among the raft's go.
    std::vector<std::string> left;
    for (const building::NewBuildValue& each : _newBuildData.GetAll(NewBuildKey::Raft_Island))
        if (each.Uid.find(MARKER_FOR_DELETE) != std::string::npos) left.push_back(each.Unique);
    for (const std::string& unique : left) _newBuildData.RemoveAndSave(NewBuildKey::Raft_Island, unique);
    _newConstructions.RemoveTemporaryByFragment(MARKER_FOR_DELETE);
}

// --- They come and go ---

void LocationIslandsManager::SpawnIslands(const LocationZone& zone) {
    for (const LocationInZone& each : zone.Locations) Spawn(zone.Uid, each);
    JoinIslands();
}
void LocationIslandsManager::JoinIslands() const {
    const auto reaches = [](const engine::Transform& islet, engine::Vector3 middle, engine::Vector3 size,
                            engine::Vector3 edge) {
        constexpr float near = 0.2f;
        const engine::Vector3 at = islet.PointToLocal(edge) - middle;
        return std::abs(at.x) < size.x / 2 + near && std::abs(at.z) < size.z / 2 + near;
    };
    const engine::SceneObject* driftwood = _raft.Satellites();
    const auto leadsOn = [&](const std::string& place, engine::Vector3 edge) {
        if (driftwood && driftwood->ActiveInScene() &&
            reaches(driftwood->GetTransform(), {0, 0, 5.5f}, {8.6f, 0, 5}, edge))
            return true;
        return std::ranges::any_of(_instances, [&](const auto& other) {
            const UiLocationTeleporterComponent& islet = *other.second.Component;
            return other.first != place && reaches(islet.GetTransform(), {}, islet.Size(), edge);
        });
    };
    for (const auto& [place, island] : _instances)
        if (const engine::SceneObject* edges = island.Component->Object().Child("Edge"))
            for (engine::SceneObject* edge : edges->Children()) {
                // Where a piece merely ends beside the next islet, it would hold whoever cuts the corner.
                const engine::Transform& piece = edge->GetTransform();
                const engine::Vector3 at = piece.Position(), half = piece.Forward(),
                                      fromMiddle = at - island.Component->GetTransform().Position();
                const engine::Vector3 out = piece.Right() * (Dot(piece.Right(), fromMiddle) > 0 ? 0.3f : -0.3f);
                if (leadsOn(place, at) || leadsOn(place, at + half + out) || leadsOn(place, at - half + out))
                    edge->SetActive(false);
            }
}
void LocationIslandsManager::Spawn(const std::string& zone, const LocationInZone& row) {
    const auto prefab =
        _raft.GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Environment, row.Template);
    if (!prefab) return;
    engine::SceneObject& object = engine::Instantiate(_container, prefab->Object(), {.Parent = &_raft.Object()});
    auto* component = object.Get<UiLocationTeleporterComponent>();
    if (!component) return object.Destroy();
    component->SetLocation(row.Location);

    const IslandPositionData place = GetPositionForIsland(*component, row.StartPosition, _newBuildData);
    object.GetTransform().SetLocalPosition(place.Position);
    object.GetTransform().SetLocalEulerAngles({0, place.Angle, 0});

    const LocationTravelData travel = _travelSaver.Get(row.Location);
    IslandInstance& island = _instances[row.Location];
    island = {.Location = row.Location,
              .Uses = travel.TimesTravelled,
              .CurrentCost = _costs.GetCostFor(row.Location, travel.TimesTravelled),
              .Component = component,
              .Uid = zone + "_" + row.Location + "_" + row.Template};
    KeepFree(island, place.Position, place.Boxes);
    component->Portal().Enable(travel.Repaired);
    component->Portal().Animator().SetEnableDisableReset(false);
    if (travel.Repaired && _lastStamina >= island.CurrentCost) ShowPortal(island);  // it begins closed
    _islandSpawned.Fire(object);
}

void LocationIslandsManager::KeepFree(IslandInstance& island, engine::Vector3 position,
                                      const std::vector<engine::Bounds>& boxes) {
    for (std::size_t i = 0; i < boxes.size(); ++i) {
        const std::string part = island.Uid + "_" + std::to_string(i),
                          uid = std::string(MARKER_FOR_DELETE) + "." + part;
        _newConstructions.AddTemporary(
            {.Uid = uid, .Type = building::NewConstructionTypes::ForbiddenZone, .Size = boxes[i].Size});
        _newBuildData.AddAndSave({.Unique = uid,
                                  .InstanceId = static_cast<int>(std::hash<std::string>()(part)),
                                  .Uid = uid,
                                  .Position = BaseOf(position, boxes[i]),
                                  .Skin = part + ".Nothing"},
                                 NewBuildKey::Raft_Island);
        island.NewBuildUniques.push_back(uid);
    }
}

void LocationIslandsManager::ClearIslands() {
    for (const auto& [location, island] : std::exchange(_instances, {})) {
        for (const std::string& unique : island.NewBuildUniques) {
            _newBuildData.RemoveAndSave(NewBuildKey::Raft_Island, unique);
            _newConstructions.RemoveTemporary(unique);
        }
        if (!island.Component) continue;
        island.Component->Object().SetActive(false);  // nobody stands on it from now on
        island.Component->Object().Destroy();
    }
}

const IslandInstance* LocationIslandsManager::GetInstance(const std::string& location) const {
    const auto found = _instances.find(location);
    return found == _instances.end() ? nullptr : &found->second;
}
engine::Vector3 LocationIslandsManager::GetPosForLocation(const std::string& location) const {
    return _instances.at(location).Component->ReturnPoint() + engine::Vector3::Up();
}

// --- Their gates ---

void LocationIslandsManager::ShowPortal(const IslandInstance& island) {
    RecallPoint& portal = island.Component->Portal();
    if (portal.IsEnabled() && _lastStamina >= island.CurrentCost)
        portal.Animator().Appear();
    else
        portal.Animator().DisappearFull();
}
void LocationIslandsManager::OnStamina(craft::StaminaGetValue stamina) {
    if (stamina.Current == _lastStamina) return;
    const int before = std::exchange(_lastStamina, stamina.Current);
    for (const auto& [location, island] : _instances)
        if (island.Component->Portal().IsEnabled() &&
            (before >= island.CurrentCost) != (_lastStamina >= island.CurrentCost))
            ShowPortal(island);
}
void LocationIslandsManager::OnMended(engine::Transform& target) {
    auto* component = target.Object().Get<UiLocationTeleporterComponent>();
    if (!component) return;
    _travelSaver.SetRepair(component->Location(), true);
    component->Portal().Enable(true);
    component->Portal().Animator().Appear();
}

void LocationIslandsManager::CountTrip(const std::string& location) {
    const auto found = _instances.find(location);
    if (found == _instances.end()) return;
    IslandInstance& island = found->second;
    _travelSaver.SetTravel(location, ++island.Uses);
    const int cost = _costs.GetCostFor(location, island.Uses);
    if (std::exchange(island.CurrentCost, cost) == cost) return;
    ShowPortal(island);
    _travelCostChanged.Fire(location, cost);
}

}  // namespace world

SERVICE(world::LocationIslandsManager)
