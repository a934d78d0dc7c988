#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Container;
class Sprite;
class SpriteRenderer;
}  // namespace engine
namespace ui {
class UIWorldButton;
}

namespace worldmap {

class LocationsDb;
struct ILocation;
struct LookAt;
struct ZoomIn;

// A sign over a location of the menu's map. A tap on it goes there.
class MarkerView final : public engine::Component {
public:
    FIELDS(_button, _icon)
    std::string Uid;
    void Set(const ILocation& location, std::shared_ptr<engine::Sprite> icon);
    void Listen(engine::Callback<const std::string&> onClick);

private:
    engine::Ref<ui::UIWorldButton> _button;
    engine::Ref<engine::SpriteRenderer> _icon;
};

// Where the signs hang.
class LocationsView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
};

struct MarkerManagerNeeds {
    using FromContainer = void;
    LocationsDb& _dataBase;
    engine::Container& _container;
    ZoomIn& _zoomIn;
    LookAt& _lookAt;
};

class MarkerManager final : public engine::Extends<ui::PanelManager<LocationsView>>, MarkerManagerNeeds {
public:
    MarkerManager(LocationsView* view, MarkerManagerNeeds needs);
    std::string Uid() const override { return "Locations"; }
    void Listen() override;
    void ShowMarkers(bool on);
    void Focus(const std::string& location);  // whether signs are shown or not

private:
    void OnMarker(const std::string& location);
    std::vector<engine::Ref<MarkerView>> _markers;
    std::vector<ILocation*> _locations;
    bool _isMarkerVisible = true;
};

}  // namespace worldmap
