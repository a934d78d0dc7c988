#include "game/worldmap/map/MapManager.h"

#include "engine/container/Service.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/MapDummy.h"
#include "game/worldmap/map/MapGlobalMarkerGetter.h"
#include "game/worldmap/map/MapPanelManager.h"
#include "game/worldmap/map/PoolManager.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace worldmap {
namespace {

bool HasRadar() { return !app::BlockMechanicsService::IsBlocked(app::EMechanic::Radar); }

}  // namespace

MapManager::MapManager(MapManagerNeeds needs) : MapManagerNeeds(needs) {
    _mapLocationCreated.Listen(this,
                               [this](const std::string&, engine::SceneObject& root) { HandleLocationCreated(root); });
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject&) {
        if (HasRadar()) _mapPanelManager.ShowMinimap();
    });
    _mapLocationUnload.Listen(this, &MapManager::HandleLocationExit);
    _upToRaft.Listen(this, [this](const std::string&) { _mapPanelManager.HideMinimap(); });

    _globalMarkerGetter.OnGenericAdded().Listen(this, &MapManager::Mark);
    _globalMarkerGetter.OnQuestAdded().Listen(this, [this](const MapMarkerInfo& info) {
        if (_mapDummy)
            _mapDummy->CreateOrUpdateQuestMarker(info);
        else
            _questBuffer = info;
    });
    _globalMarkerGetter.OnQuestRemoved().Listen(this, [this] {
        _questBuffer.reset();
        if (_mapDummy) _mapDummy->RemoveQuestMarker();
    });
}

void MapManager::Tick() { _mapPanelManager.UpdateMapDisplay(_globalMarkerGetter.GetPlayer()); }
void MapManager::Show(bool on) {
    on&& world::RecallManager::OnSurface ? _mapPanelManager.ShowMinimap() : _mapPanelManager.HideMinimap();
}

void MapManager::HandleLocationCreated(engine::SceneObject& root) {
    const auto prefab =
        root.GetWorld().Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Windows, "MapDummy");
    if (!prefab) return;
    MapDummy& dummy = *engine::Instantiate(prefab->Object(), &root).Get<MapDummy>();
    dummy.Init(_hudMapSettings, _markerBehaviorSettings);
    dummy.OnAdded().Listen(this, [this](DummyMarker& marker) {
        if (marker.Marker.MarkerType != "Resource" || CanGetTo(marker)) _mapPanelManager.AddMarker(marker);
    });
    dummy.CreatePlayerMarker(_globalMarkerGetter.GetPlayer());
    _mapDummy = &dummy;

    // Markers that were told before there was a map, unless their things are gone by now.
    if (const auto quest = std::exchange(_questBuffer, {}); quest && quest->Transform)
        dummy.CreateOrUpdateQuestMarker(*quest);
    for (const MapMarkerInfo& info : std::exchange(_markerBuffer, {}))
        if (info.ObjectToMark) Mark(info);
    HasRadar() ? _mapPanelManager.ShowMinimap() : _mapPanelManager.HideMinimap();
}
void MapManager::HandleLocationExit() {
    _mapDummy = nullptr;
    _mapPanelManager.ClearMap();
    _mapPanelManager.HideMinimap();
}

void MapManager::Mark(const MapMarkerInfo& info) {
    if (!_mapDummy) return _markerBuffer.push_back(info);
    DummyMarker* marker = _mapDummy->CreateMarker(info);
    if (marker && (info.MarkerType == "FreeResource" || info.MarkerType == "Resource")) _poolManager.Add(*marker);
}

std::vector<DummyMarker*> MapManager::GetResSources() const {
    std::vector<DummyMarker*> nodes = OfTypes({"Resource"});
    std::erase_if(nodes, [this](const DummyMarker* each) { return !CanGetTo(*each); });
    return nodes;
}
// Ore on top of a mesa would send him there for nothing. What lies behind a gate that is still shut has a crate there
// from which one gets to it. The graph ends where it grows steep: he climbs on as long as the way is longer than high.
bool MapManager::CanGetTo(const DummyMarker& node) const {
    constexpr float hand = 1.5f, climb = 10;
    constexpr std::array<engine::Vector3, 4> sides{{{hand, 0, 0}, {-hand, 0, 0}, {0, 0, hand}, {0, 0, -hand}}};
    auto& ways = node.GetWorld().Get<engine::WalkGraph>();
    if (!ways.Settled()) return true;
    std::vector<engine::Vector3> starts{_globalMarkerGetter.GetPlayer().Position()};
    for (const DummyMarker* each : OfTypes({"Container", "Portal"})) starts.push_back(each->WorldPosition());
    const engine::Vector3 at = node.WorldPosition();
    return std::ranges::any_of(sides, [&](engine::Vector3 side) {
        const auto ground = ways.Nearest(at + side, climb);
        return ground && std::abs(ground->y - at.y) <= std::max(hand, engine::Distance(ground->xz(), at.xz())) &&
               std::ranges::any_of(starts, [&](engine::Vector3 start) { return ways.CanReach(start, *ground); });
    });
}

std::vector<DummyMarker*> MapManager::GetMarkers(const MarkerFilter& filter) const {
    return _mapDummy ? _mapDummy->GetMarkersFiltered(filter) : std::vector<DummyMarker*>();
}
std::vector<DummyMarker*> MapManager::OfTypes(const std::vector<std::string>& types) const {
    return _mapDummy ? _mapDummy->GetMarkersByTypes(types) : std::vector<DummyMarker*>();
}
DummyMarker* MapManager::Find(const std::string& uid) const {
    return _mapDummy ? _mapDummy->GetMarkerByUid(uid) : nullptr;
}
DummyMarker* MapManager::GetQuest() const { return _mapDummy ? _mapDummy->Quest() : nullptr; }

}  // namespace worldmap

SERVICE(worldmap::MapManager)
