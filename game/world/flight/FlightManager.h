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

// Takes the player to the helm and away from it: its window opens, and he sees the raft from behind. Other windows lie
// over the helm's, which comes back when they close. He leaves the helm when all windows close (he dies, or begins to
// build), when the raft lands or arrives, and at the edge of the sky, where the map opens.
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
