#include "game/world/flight/FlightManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/world/flight/FlightEngine.h"
#include "game/world/flight/FlightInterfaceManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyCameraManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyRotationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/WorldBorderReached.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

FlightManager::FlightManager(FlightManagerNeeds needs)
    : FlightManagerNeeds(needs), _helm(_windows.Window<FlightInterfaceManager, bool>()) {
    _flightInterfaceEnable.Listen(this, &FlightManager::OnEnable);
    _worldBorderReached.Listen(this, &FlightManager::OnBorder);
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject&) {
        Leave();
        if (FlyManager::IsFly()) _flyManager.StopFlight();  // the raft burns no fuel while nobody is aboard
    });
    _die.Listen(this, [this](const std::string&) { Leave(); });
    _onBackFull.Listen(this, &FlightManager::Leave);
    _mapLocationLoad.Listen(this, [this](const std::string&) { Leave(); });
    _flyManager.Listen({}, {this, &FlightManager::Leave});
    _windowOpened.Listen(this, [this](engine::Type) { _later.In(this, 0, [this] { Return(); }); });
}

void FlightManager::OnEnable(bool on) {
    if (on == std::exchange(_isInterfaceEnable, on)) return;
    if (on) {
        _helm.Fire(true);
    } else {
        _rotation.Stop();
        _engine.Go(false);
        _windows.Close<FlightInterfaceManager>();
    }
    _camera.ChangeCamera(on);
}
// Shows the helm's window again, whatever lay over it, and however that was closed.
void FlightManager::Return() {
    if (!_isInterfaceEnable)
        _windows.Close<FlightInterfaceManager>();  // he left the helm while another window lay over it
    else if (_windows.OpenWindows() == 1)
        _helm.Fire(false);
}

void FlightManager::Leave() {
    if (_isInterfaceEnable) _flightInterfaceEnable.Fire(false);
}

void FlightManager::OnBorder(bool onFoot) {
    if (!onFoot) {
        Leave();
        _flyManager.StopAtBorder();
    }
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::GlobalMap)) _openGlobalMap.Fire();
}

}  // namespace world

SERVICE(world::FlightManager)
