#pragma once
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace actions {
class UITouchpad;
}
namespace app {
class Loading;
class MyVideoPlayer;
}  // namespace app
namespace engine {
class Collider;
class TimelinePlayer;
}  // namespace engine
namespace framework {
class JoysPlayer;
class JoysPlayerSettings;
}  // namespace framework
namespace ui {
class UISimpleButton;
}

namespace worldmap {

struct ILocation;
struct Misclick;
struct ZoomOut;

// What the eyes of the menu's map follow. A finger draws it over the map, never beyond its border.
class MapPanView final : public engine::Component {
public:
    FIELDS(_velocity, _colider)
    void Move(engine::Vector3 delta, engine::Transform& dummy) const;

private:
    float _velocity = 1;
    engine::Ref<engine::Collider> _colider;
};

class CameraPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _zoomOutButton, _homeButton, _panView)
    void Init(framework::JoysPlayer& player) { _player = &player; }
    void Listen(engine::Callback<> zoomOut, engine::Callback<> home);
    void Unlisten() override;
    void EnableScroll();
    void DisableScroll();

private:
    void Start() override;
    engine::Ref<ui::UISimpleButton> _zoomOutButton, _homeButton;
    engine::Ref<actions::UITouchpad> _panView;
    framework::JoysPlayer* _player = nullptr;
};

struct MapCameraManagerNeeds {
    using FromContainer = void;
    framework::JoysPlayerSettings& _joys;
    app::Loading& _loading;
    app::MyVideoPlayer* _videoPlayer;
    ZoomOut& _zoomOut;
    Misclick& _misclick;
};

// Flies between a view of the whole map and one of a single location, and starts the game.
class MapCameraManager final : public engine::Extends<ui::PanelManager<CameraPanel>>, MapCameraManagerNeeds {
public:
    MapCameraManager(CameraPanel* view, MapCameraManagerNeeds needs);
    std::string Uid() const override { return "CameraManager"; }
    void Listen() override;
    void Unlisten() override;

    void SetStage(engine::Transform& dummy, engine::TimelinePlayer& close, engine::TimelinePlayer& far);
    void ZoomIn(const ILocation* location);
    void ZoomOutNow();
    void ActiveZoomButton(bool active) { _zoomOutActive = active; }  // then a tap on nothing goes back, too
    bool IsPlaying() const;

private:
    void StartGame();
    engine::Ref<engine::Transform> _dummy;
    engine::Ref<engine::TimelinePlayer> _close, _far;
    bool _isClose = false, _zoomOutActive = false;
};

}  // namespace worldmap
