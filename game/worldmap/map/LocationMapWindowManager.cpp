#include "game/worldmap/map/LocationMapWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/markers/map/MarkerBehaviorSettings.h"
#include "game/player/tabs/MainWindows.h"
#include "game/shop/mail/MailManager.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/LocationMapManager.h"
#include "game/worldmap/map/MapManager.h"

namespace worldmap {

LocationMapWindowManager::LocationMapWindowManager(UiLocationMapView* view, LocationMapWindowManagerNeeds needs)
    : Extends(view), LocationMapWindowManagerNeeds(needs) {
    _mapLocationDestroyed.Listen(this, [this](const std::string&) { _view->SetMap(nullptr); });
}

void LocationMapWindowManager::Show() {
    _view->Clear();
    TellLocation();
    _view->SetMail(_mail.CountOnlyNotShowed());
    const auto picture = _locationMapManager.GetMapTexture();
    _view->SetMap(picture);
    if (picture)
        Draw();
    else
        engine::LogError("[LocationMapWindowManager] failed to get location map texture");
    Extends::Show();
}
void LocationMapWindowManager::TellLocation() {
    const std::string& location = world::MapLocationManager::CurrentLocation;
    if (const auto* row = engine::FindBy(_globalMapLocationsData.Locations(), &world::LocationModel::Uid, location))
        _view->SetLocation(row->LocalizationKey);
    else
        engine::LogError("[LocationMapWindowManager] локация с Uid " + location + " не найдена");
}
void LocationMapWindowManager::Listen() {
    UiLocationMapView::Actions actions{.OnClose = {this, &LocationMapWindowManager::OnClose}};
    const auto open = [this](const char* window) { return [this, window] { _mainWindows.Open(window); }; };
    if (_mainWindows.Offers("Mail")) actions.OnMail = {this, open("Mail")};
    if (_mainWindows.Offers("Shop")) actions.OnShop = {this, open("Shop")};
    _view->Listen(actions);
}
void LocationMapWindowManager::OnClose() {
    _analyticsRaft.CloseLocationMap();
    _view->Clear();
    _screenStateChange.Fire(actions::ScreenState::None);
    CloseSelf();
}

// --- What it shows ---

void LocationMapWindowManager::Draw() {
    ShowMarkers(Layer::Resources, _mapManager.GetResSources());
    ShowMarkers(Layer::FreeResources, _mapManager.GetFreeRess());
    ShowMarkers(Layer::Containers, _mapManager.GetContainers());
    ShowMarkers(Layer::Buildings, _mapManager.GetBuildings());
    std::vector<DummyMarker*> people = _mapManager.GetNpcs();
    for (DummyMarker* enemy : _mapManager.GetEnemies()) people.push_back(enemy);
    ShowMarkers(Layer::Npcs, people);
    ShowPersistentMarker(Layer::Death, _mapManager.GetPlayerCorpse());
    ShowPersistentMarker(Layer::Quest, _mapManager.GetQuest());
    ShowPersistentMarker(Layer::Portal, _mapManager.GetPortal());

    _view->ShowLayer(Layer::Player, !_flight.IsInterfaceEnable());
    const engine::Vector2 player = GetMapPosition(_movement.Position());
    _view->AddPersistentMarker(Layer::Player,
                               {player, "Minimap_icon_player_local", _movement.GetTransform().EulerAngles().y});
    _view->SetMapCenter(player);
}
void LocationMapWindowManager::ShowMarkers(Layer layer, const std::vector<DummyMarker*>& markers) {
    std::vector<UiLocationMapView::Icon> icons;
    for (const DummyMarker* each : markers)
        if (UiLocationMapView::Icon icon = IconOf(*each); !icon.Sprite.empty()) icons.push_back(std::move(icon));
    _view->AddMarkers(layer, std::move(icons));
}
void LocationMapWindowManager::ShowPersistentMarker(Layer layer, const DummyMarker* marker) {
    if (!marker) return;
    if (const UiLocationMapView::Icon icon = IconOf(*marker); !icon.Sprite.empty())
        _view->AddPersistentMarker(layer, icon);
}
UiLocationMapView::Icon LocationMapWindowManager::IconOf(const DummyMarker& marker) const {
    const MapMarkerInfo& info = marker.Marker;
    const auto behavior = _markerBehaviorSettings.TryGet(info.MarkerType, info.Uid);
    if (!behavior || !info.Transform || !marker.Object().Active()) return {};
    return {GetMapPosition(info.WorldPosition()), behavior->Sprite,
            info.MarkerType == "Enemy" ? info.Transform->EulerAngles().y : 0};
}
engine::Vector2 LocationMapWindowManager::GetMapPosition(engine::Vector3 place) const {
    return _locationMapManager.DirectionOnLocation(place) *
           (_view->MapSize().x / _locationMapManager.GetLocationSize().x);
}

}  // namespace worldmap

SERVICE(worldmap::LocationMapWindowManager)
TRAIT(worldmap::LocationMapWindowManager, ui::RequiredPauseSettings())
