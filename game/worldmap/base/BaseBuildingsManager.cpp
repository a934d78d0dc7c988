#include "game/worldmap/base/BaseBuildingsManager.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/worldmap/base/BaseBuildingComponent.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"
#include "game/worldmap/base/IBaseBuildingsHandler.h"
#include "game/worldmap/base/StationsInBuildingsManager.h"

#include <algorithm>

namespace worldmap {

BaseBuildingsManager::BaseBuildingsManager(BaseBuildingsManagerNeeds needs)
    : BaseBuildingsManagerNeeds(std::move(needs)), _components{{BaseBuildingsData::LOCATION, {}}} {
    _needRefresh.Listen(this, &BaseBuildingsManager::RefreshAll);
    _addLevel.Listen(this, &BaseBuildingsManager::AddLevel);
    _restore.Listen(this, [this](const std::string& uid) {
        _saver.Restore(uid);
        Refresh(uid, true);
        for (const auto& each : Components())
            if (each && each->Uid == uid) ShowOnMap(*each);
    });
}

// --- They come with their place ---

void BaseBuildingsManager::Init(engine::SceneObject& root, const std::string& location) {
    const auto there = root.GetAllBelow<BaseBuildingComponent>(engine::Inactive::Include);
    ComponentList& components = _components[location];
    components.assign(there.begin(), there.end());
    _stations.Init(location, components);
    RefreshAll();
    for (const BaseBuildingComponent* each : there) ShowOnMap(*each);
    if (location == BaseBuildingsData::LOCATION) _onAppear.Fire(components);
}
void BaseBuildingsManager::ShowOnMap(const BaseBuildingComponent& building) {
    if (building.LocationInteractionObject)
        _interactions.Add(*building.LocationInteractionObject, !_saver.IsRemoved(building.Uid));
}
const BaseBuildingsManager::ComponentList& BaseBuildingsManager::Components() const {
    return _components.at(BaseBuildingsData::LOCATION);
}
engine::Handle BaseBuildingsManager::ListenBaseBuildingComponents(engine::Callback<const ComponentList&> call) {
    const engine::Handle handle = _onAppear.Listen(std::move(call));
    if (!Components().empty()) _onAppear.Fire(Components());
    return handle;
}

// --- They look as they are saved ---

void BaseBuildingsManager::RefreshAll() {
    for (const auto& [location, components] : _components)
        for (const auto& each : ComponentList(components))
            if (each) Refresh(each->Uid, false);
}
void BaseBuildingsManager::Refresh(const std::string& uid, bool isOtherLevel) {
    if (_saver.IsBaseBuilding(uid))
        for (const auto& [location, components] : _components)
            for (const auto& each : components)
                if (each && each->Uid == uid) each->SetView(_saver.GetLook(uid));
    _needRefreshEnterPlace.Fire(uid, isOtherLevel);
}

// Repair keys of other things come here, too.
void BaseBuildingsManager::AddLevel(const std::string& uid) {
    if (!_saver.IsBaseBuilding(uid)) return;
    const int level = _saver.IncLevel(uid);
    for (const auto& [location, components] : _components) _stations.Init(location, components);
    _shows.Show(uid, level, {this, [this, uid] { Refresh(uid, true), LetOut(uid); }});
}
// Between a tower's legs nothing solid touches him: the box that he taps does.
void BaseBuildingsManager::LetOut(const std::string& uid) {
    constexpr float body = 0.3f, before = 4;
    const engine::Vector3 here = _player->Position();
    for (const engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(here, body))) {
        if (each->Trigger() && !each->Object().Get<BaseBuildingMarker>()) continue;
        const auto* building = each->Object().GetAbove<BaseBuildingComponent>();
        if (!building || building->Uid != uid) continue;
        const engine::Vector3 door = building->GetTransform().PointToWorld({0, 0, -before});
        _player->SetPosition({door.x, here.y, door.z});
        return _player->ForceRotateTo(_player->Level(building->GetTransform().Position()));
    }
}

// --- The player turns to one ---

// The caller's state may be old: a heap was taken since, or a ruin mended.
void BaseBuildingsManager::OpenBuilding(const std::string& uid, BaseBuildingEnterPlaceState state) {
    if (_data.GetWithoutError(uid)) state = _checker.GetCurrentState(uid);
    if (state == BaseBuildingEnterPlaceState::NoInteraction) return;
    for (IBaseBuildingsHandler* handler : _handlers)
        if (std::ranges::count(handler->Types(), state)) return handler->Open(uid);
}

int BaseBuildingsManager::GetBuildingLevel(const std::string& uid) const { return _saver.GetLevel(uid); }
std::map<std::string, int> BaseBuildingsManager::GetAllBuildingLevels() const { return _saver.GetAllBuildingLevels(); }
bool BaseBuildingsManager::IsRemoved(const std::string& uid) const { return _saver.IsRemoved(uid); }

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingsManager)
