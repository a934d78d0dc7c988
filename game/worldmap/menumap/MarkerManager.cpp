/*
 * Hangs a clickable sign above every location that the table lists and the container can resolve.
 * The constructor builds signs and location list together, and Listen connects them afterwards. A
 * sign's click and the LookAt signal take the same path: OnMarker drops them while the signs are
 * hidden, Focus looks up the uid, and ZoomIn carries the location on.
 */
#include "game/worldmap/menumap/MarkerManager.h"

#include "engine/container/Service.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/worldmap/menumap/LocationView.h"
#include "game/worldmap/menumap/LocationsDb.h"
#include "game/worldmap/menumap/MapSignals.h"

namespace worldmap {

void MarkerView::Set(const ILocation& location, std::shared_ptr<engine::Sprite> icon) {
    constexpr float above = 10;
    Uid = location.Uid();
    GetTransform().SetPosition(location.GetPosition() + engine::Vector3::Up() * above);
    _icon->SetSprite(std::move(icon));
}
void MarkerView::Listen(engine::Callback<const std::string&> onClick) {
    // Uid is read at the moment of the click, so Set may run after Listen or again later.
    _button->Listen({this, [this, onClick] { onClick(Uid); }});
}

// The raft is seen there too, but nobody goes to it.
MarkerManager::MarkerManager(LocationsView* view, MarkerManagerNeeds needs) : Extends(view), MarkerManagerNeeds(needs) {
    const auto sign = _view->GetWorld().Get<engine::Resources>().Get<engine::Template>(_dataBase.MarkerPrefab());
    for (const auto& [uid, name] : _dataBase.Locations()) {
        auto* location = _container.TryResolve<ILocation>(uid);
        // A listed uid with no object behind it is skipped. If the prefab is missing, no location
        // is kept either, so Focus finds nothing.
        if (!location || !sign) continue;
        _locations.push_back(location);
        auto* marker = engine::Instantiate(_container, sign->Object(), {.Parent = &_view->Object()}).Get<MarkerView>();
        const auto* look = _container.TryResolve<LocationView>(uid);
        marker->Set(*location, look ? look->MarkerSprite() : nullptr);
        _markers.push_back(marker);
    }
}

void MarkerManager::Listen() {
    _lookAt.Listen(this, &MarkerManager::OnMarker);
    for (const auto& marker : _markers) marker->Listen({this, &MarkerManager::OnMarker});
}
void MarkerManager::ShowMarkers(bool on) {
    _isMarkerVisible = on;
    for (const auto& marker : _markers) marker->Object().SetActive(on);
}
void MarkerManager::OnMarker(const std::string& location) {
    if (_isMarkerVisible) Focus(location);
}
void MarkerManager::Focus(const std::string& uid) {
    // The first match ends the search, and an unknown uid fires nothing.
    for (ILocation* location : _locations)
        if (location->Uid() == uid) return _zoomIn.Fire(*location);
}

}  // namespace worldmap

COMPONENT(worldmap::MarkerView)
COMPONENT(worldmap::LocationsView)
SERVICE(worldmap::MarkerManager)
