#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct Die;
}
namespace engine {
class Later;
}
namespace ui {
struct OnBackFull;
struct WindowOpenedWithType;
}  // namespace ui

namespace world {

class FlightEngine;
class FlyCameraManager;
class FlyManager;
class FlyRotationManager;
struct DownToSurface;
struct FlightInterfaceEnable;
struct MapLocationLoad;
struct OpenGlobalMapSignal;
struct WorldBorderReached;

struct FlightManagerNeeds {
    using FromContainer = void;
    FlightInterfaceEnable& _flightInterfaceEnable;
    ui::WindowsController& _windows;
    FlyCameraManager& _camera;
    FlightEngine& _engine;
    FlyRotationManager& _rotation;
    FlyManager& _flyManager;
    engine::Later& _later;
    ui::WindowOpenedWithType& _windowOpened;
    ui::OnBackFull& _onBackFull;
    app::Die& _die;
    WorldBorderReached& _worldBorderReached;
    OpenGlobalMapSignal& _openGlobalMap;
    DownToSurface& _downToSurface;
    MapLocationLoad& _mapLocationLoad;
};

// The player at the helm: its window and its view of the raft. What he opens over that window gives way to it again,
// unless all windows close: he dies, or has something in hand to build. He leaves it where the raft lands or arrives, too.
// At the edge of the sky lies the map.
class FlightManager final : public engine::Implements<>, FlightManagerNeeds {
public:
    explicit FlightManager(FlightManagerNeeds needs);
    bool IsInterfaceEnable() const { return _isInterfaceEnable; }

private:
    void OnEnable(bool on);
    void Return();
    void Leave();
    void OnBorder(bool onFoot);
    const ui::OpenSignal<bool> _helm;
    bool _isInterfaceEnable = false;
};

}  // namespace world
