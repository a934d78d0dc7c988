#pragma once
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/Panels.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ScreenStateChange;
}
namespace markers {
class MarkerBehaviorSettings;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace worldmap {

class DummyMarker;
class HudMapSettings;
class MarkerStorage;

// A disc that turns with the player, so that what is before him is above; the icons lie in a layer that moves against
// him.
class MinimapPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _mapButton, _background, _bigMap)
    void Listen(engine::Callback<> open);
    void Unlisten() override;
    void Follow(const engine::Transform& player, const HudMapSettings& map);
    MarkerStorage& Markers() const { return *_bigMap; }

private:
    engine::Ref<ui::UISimpleButton> _mapButton;
    engine::Ref<engine::Rectangle> _background;
    engine::Ref<MarkerStorage> _bigMap;
};

struct MapPanelManagerNeeds {
    using FromContainer = void;
    HudMapSettings& _hudMapSettings;
    markers::MarkerBehaviorSettings& _markerBehaviorSettings;
    ads::AnalyticsRaft& _analyticsRaft;
    app::ScreenStateChange& _screenStateChange;
    ui::WindowsController& _windowsController;
};

// The small map: what lies around who walks on the ground. A touch opens the large one.
class MapPanelManager final : public engine::Extends<ui::PanelManager<MinimapPanelView>, ui::IHud>,
                              MapPanelManagerNeeds {
public:
    MapPanelManager(MinimapPanelView* view, MapPanelManagerNeeds needs) : Extends(view), MapPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "Minimap"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}

    void ShowMinimap();  // not in open sky
    void HideMinimap();
    void ClearMap();
    void UpdateMapDisplay(const engine::Transform& player);
    void AddMarker(DummyMarker& source);

private:
    void OpenLocationMap();
    void Switch(bool on);
    bool _isOn = false;  // the flight's screen and the HUD hand the panel to each other, and each wakes it
};

}  // namespace worldmap
