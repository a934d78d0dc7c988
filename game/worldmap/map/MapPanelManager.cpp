#include "game/worldmap/map/MapPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/markers/map/MarkerBehaviorSettings.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationManager.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/HudMapSettings.h"
#include "game/worldmap/map/MapMarker.h"
#include "game/worldmap/map/MarkerStorage.h"

namespace worldmap {

class LocationMapWindowManager;
using app::BlockMechanicsService, app::EMechanic;

// --- The disc ---

void MinimapPanelView::Listen(engine::Callback<> open) { _mapButton->Listen(std::move(open)); }
void MinimapPanelView::Unlisten() { _mapButton->Unlisten(); }
void MinimapPanelView::Follow(const engine::Transform& player, const HudMapSettings& map) {
    _background->SetLocalEulerAngles({0, 0, player.EulerAngles().y});
    _bigMap->Object().GetRectangle()->SetAnchoredPosition(player.Position().xz() * -map.PixelsPerWorldUnit());
    for (const auto& marker : _bigMap->Markers()) marker->Follow(player, map);
}

// --- When it shows ---

void MapPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (!_view) return;
    _view->Listen({this, &MapPanelManager::OpenLocationMap});
    Switch(_isOn && !BlockMechanicsService::IsBlocked(EMechanic::Radar));
}
void MapPanelManager::Switch(bool on) {
    _isOn = on;
    if (_view) _view->Object().SetActive(on);
}
void MapPanelManager::ShowMinimap() {
    if (!world::MapLocationManager::IsLimbNow && !world::MapLocationManager::IsFtueNow) Switch(true);
}
void MapPanelManager::HideMinimap() { Switch(false); }

void MapPanelManager::OpenLocationMap() {
    if (BlockMechanicsService::IsBlocked(EMechanic::HudButtons)) return;
    _analyticsRaft.OpenLocationMap();
    _screenStateChange.Fire(actions::ScreenState::LocationMap);
    _windowsController.Window<LocationMapWindowManager>().Fire();
}

// --- What is on it ---

void MapPanelManager::ClearMap() {
    if (_view) _view->Markers().Clear();
}
void MapPanelManager::UpdateMapDisplay(const engine::Transform& player) {
    if (_view && _view->Running()) _view->Follow(player, _hudMapSettings);
}

void MapPanelManager::AddMarker(DummyMarker& source) {
    if (!_view || _view->Markers().Has(source)) return;
    const MapMarkerInfo& info = source.Marker;
    const auto behavior = _markerBehaviorSettings.TryGet(info.MarkerType, info.Uid);
    if (!behavior) return;  // the flat copy takes none of these
    MapMarker& marker = _view->Markers().Add(source, *behavior);
    const auto remove = [this, &marker] { _view->Markers().Remove(marker); };
    marker.Subscriptions += source.Object().Disabled().Listen(&marker, remove);
    marker.Subscriptions += source.RadarRadius.OnExit.Listen(&marker, [&marker, remove](DummyMarker&) {
        if (!marker.IsPersistent()) remove();
    });
    world::LocationInteractionObject* thing = info.ObjectToMark.Get();
    if (!thing) return;
    marker.Subscriptions += thing->OnRefresh().Listen(&marker, [this, &marker, thing] {
        const auto now = _markerBehaviorSettings.TryGet(engine::ToText(thing->MapMarkerType()), thing->Uid());
        if (now) marker.SetBehavior(*now);
    });
}

}  // namespace worldmap

COMPONENT(worldmap::MinimapPanelView)
SERVICE(worldmap::MapPanelManager)
