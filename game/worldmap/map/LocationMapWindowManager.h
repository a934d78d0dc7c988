#pragma once
#include "game/ui/windows/WindowManager.h"
#include "game/worldmap/map/UiLocationMapView.h"

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ScreenStateChange;
}
namespace markers {
class MarkerBehaviorSettings;
}
namespace player {
class MainWindows;
}
namespace shop {
class MailManager;
}
namespace world {
class FlightManager;
class GlobalMapLocationsData;
struct MapLocationDestroyed;
}  // namespace world

namespace worldmap {

class DummyMarker;
class LocationMapManager;
class MapManager;

struct LocationMapWindowManagerNeeds {
    using FromContainer = void;
    LocationMapManager& _locationMapManager;
    MapManager& _mapManager;
    actions::Movement& _movement;
    world::GlobalMapLocationsData& _globalMapLocationsData;
    markers::MarkerBehaviorSettings& _markerBehaviorSettings;
    player::MainWindows& _mainWindows;
    shop::MailManager& _mail;
    world::MapLocationDestroyed& _mapLocationDestroyed;
    world::FlightManager& _flight;
    app::ScreenStateChange& _screenStateChange;
    ads::AnalyticsRaft& _analyticsRaft;
};

// The map of the place: what lies in it as it was when the map was opened.
class LocationMapWindowManager final : public engine::Extends<ui::WindowManager<UiLocationMapView>>,
                                       LocationMapWindowManagerNeeds {
public:
    LocationMapWindowManager(UiLocationMapView* view, LocationMapWindowManagerNeeds needs);
    void Show() override;
    void Listen() override;

private:
    using Layer = UiLocationMapView::Layer;
    void TellLocation();
    void Draw();
    void ShowMarkers(Layer layer, const std::vector<DummyMarker*>& markers);
    void ShowPersistentMarker(Layer layer, const DummyMarker* marker);
    UiLocationMapView::Icon IconOf(const DummyMarker& marker) const;  // no sprite: it isn't shown
    engine::Vector2 GetMapPosition(engine::Vector3 place) const;
    void OnClose();
};

}  // namespace worldmap
