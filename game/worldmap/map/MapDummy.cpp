#include "game/worldmap/map/MapDummy.h"

#include "engine/core/Log.h"
#include "engine/physics/Flat.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/markers/map/MarkerBehaviorSettings.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/HudMapSettings.h"

#include <algorithm>

namespace worldmap {

void MapDummy::Init(const HudMapSettings& settings, const markers::MarkerBehaviorSettings& behaviorSettings) {
    _hudMapSettings = &settings, _behaviorSettings = &behaviorSettings;
    _radiusCollider->SetRadius(settings.ScaledRadius());
}
engine::Vector3 MapDummy::WorldToMapPosition(engine::Vector3 world) const {
    const auto scale = float(_hudMapSettings->WorldUnitScale());
    return {world.x / scale, world.z / scale, 0};
}

// --- The player's own marker ---

void MapDummy::CreatePlayerMarker(engine::Transform& player) {
    _playerTransform = &player;
    Update();
}
void MapDummy::Update() {
    if (_playerTransform) _playerMarker->SetPosition(WorldToMapPosition(_playerTransform->Position()));
}

// --- Markers ---

DummyMarker& MapDummy::Make(const std::string& name, engine::SceneObject& parent, const MapMarkerInfo& info) {
    DummyMarker& marker = engine::Instantiate(*_dummyMarkerPrefab, {.Parent = &parent, .Active = false});
    marker.Object().SetName(name);
    marker.Marker = info;
    Place(marker);
    return marker;
}

DummyMarker* MapDummy::CreateMarker(const MapMarkerInfo& info) {
    const auto behavior = _behaviorSettings->TryGet(info.MarkerType, info.Uid);
    if (!behavior) {
        engine::LogError("[MapDummy] для объекта " + (info.Transform ? info.Transform->Object().Name() : "") +
                         "(Uid: " + info.Uid + ", тип маркера: " + info.MarkerType +
                         ") не найдено настроек поведения маркера");
        return nullptr;
    }
    if (info.ObjectToMark)
        for (auto& [type, markers] : _markers)
            std::erase_if(markers, [&](const engine::Ref<DummyMarker>& each) {
                const engine::Ref<world::LocationInteractionObject> thing = each ? each->Marker.ObjectToMark : nullptr;
                const bool isGone = thing.Key() && !thing;
                if (each && !isGone && thing != info.ObjectToMark) return false;
                if (each) each->Object().DestroyNow();
                return true;
            });
    DummyMarker& marker = Make(info.MarkerType, _freeResMarkerRoot->Object(), info);
    _markers[info.MarkerType].emplace_back(&marker);
    if (info.Active) {
        marker.Object().SetActive(true);
        Follow(marker, *behavior);
    }
    return &marker;
}

void MapDummy::Follow(DummyMarker& marker, const markers::MapMarkerBehavior& behavior) {
    if (world::LocationInteractionObject* thing = marker.Marker.ObjectToMark.Get()) {
        thing->OnRemove().Listen(&marker, [&marker] {
            marker.Marker.Active = false;
            marker.Object().SetActive(false);
        });
        thing->OnRefresh().Listen(&marker, [this, &marker, thing] {
            marker.Marker.MarkerType = engine::ToText(thing->MapMarkerType());
            const auto now = _behaviorSettings->TryGet(marker.Marker.MarkerType, thing->Uid());
            if (now && now->Persistent && marker.Marker.Active) _onAdded.Fire(marker);  // seen from afar from now on
        });
    }
    if (behavior.DynamicMovement) marker.Object().Updated().Listen(this, [this, &marker] { Place(marker); });
    const auto tell = [this](DummyMarker& each) { _onAdded.Fire(each); };
    marker.RadarRadius.OnEnter.Listen(this, tell);
    if (!behavior.Persistent) return;
    tell(marker);
    marker.Object().Enabled().Listen(this, [tell, &marker] { tell(marker); });  // the player has come down again
}
void MapDummy::Place(DummyMarker& marker) const {
    marker.GetTransform().SetPosition(WorldToMapPosition(marker.WorldPosition()));
}

// --- The one that a quest leads to ---

void MapDummy::CreateOrUpdateQuestMarker(const MapMarkerInfo& info) {
    const bool isNew = !_questMarker;
    if (isNew) _questMarker = &Make("Quest", Object(), info);
    DummyMarker& quest = *_questMarker;
    quest.Subscriptions.Clear();
    quest.Marker = info;
    quest.Marker.Uid = quest.Marker.MarkerType = "Quest";
    Place(quest);
    if (info.Transform)
        quest.Subscriptions += info.Transform->Object().Destroyed().Listen(this, &MapDummy::RemoveQuestMarker);
    if (isNew)
        if (const auto behavior = _behaviorSettings->TryGet("Quest", "")) Follow(quest, *behavior);
    quest.Object().SetActive(true);
}
void MapDummy::RemoveQuestMarker() {
    if (!_questMarker) return;
    _questMarker->Subscriptions.Clear();
    _questMarker->Object().SetActive(false);
}

// --- Questions ---

std::vector<DummyMarker*> MapDummy::GetMarkersByTypes(const std::vector<std::string>& types) const {
    std::vector<DummyMarker*> found;
    const auto add = [&](const std::vector<engine::Ref<DummyMarker>>& markers) {
        for (const auto& each : markers)
            if (each) found.push_back(each.Get());
    };
    for (const std::string& type : types)
        if (const auto markers = _markers.find(type); markers != _markers.end()) add(markers->second);
    if (types.empty())
        for (const auto& [type, markers] : _markers) add(markers);
    return found;
}
DummyMarker* MapDummy::GetMarkerByUid(const std::string& uid) const {
    DummyMarker* found = nullptr;
    for (DummyMarker* each : GetMarkersByTypes({}))
        if (each->Marker.Uid == uid && (!found || each->Marker.Active || !found->Marker.Active)) found = each;
    return found;
}
std::vector<DummyMarker*> MapDummy::GetMarkersFiltered(const MarkerFilter& filter) const {
    std::vector<DummyMarker*> found = GetMarkersByTypes(filter.ByType ? filter.Types : std::vector<std::string>());
    std::erase_if(found, [&](const DummyMarker* each) {
        if (!each->Marker.Transform) return true;
        if (filter.ByUid && std::ranges::find(filter.Uids, each->Marker.Uid) == filter.Uids.end()) return true;
        const float distance = engine::Distance(filter.RangeFrom, each->WorldPosition());
        return filter.ByRange && (distance <= filter.RangeMin || distance >= filter.RangeMax);
    });
    return found;
}

}  // namespace worldmap

COMPONENT(worldmap::MapDummy)
