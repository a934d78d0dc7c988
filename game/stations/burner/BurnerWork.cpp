#include "game/stations/burner/BurnerWork.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/app/save/SaveFlags.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"

namespace stations {

using world::FlyManager;

BurnerWork::BurnerWork(BurnerManager& burner, engine::Clock& clock, world::FlyView* raft, ui::Pause& pause,
                       ui::PauseSettings& pauseSettings)
    : _burner(burner), _clock(clock), _raft(raft) {
    pause.Listen(this, [this](bool paused) { _isPaused = paused; });
    pauseSettings.Listen(this, [this](bool paused) { _isPausedBySettings = paused; });
    _burner.ListenOnChange({this, [this] {
                                if (_burner.GetCurrentFuel() > *FlyManager::FlyTime) Tell();  // new fuel counts at once
                            }});
}

void BurnerWork::Tick() {
    if (world::MapLocationManager::IsLimbNow || _isPaused || _isPausedBySettings) return;
    _untilNext -= _clock.RealDelta();
    if (_untilNext > 0) return;
    _untilNext = 1;

    if (!_burner.GetMaxFuel()) return;  // a raft without a burner flies by other means
    Tell();
    const bool burns = FlyManager::IsFly() && !(_raft && _raft->IsFlightEnable());
    if (burns) _burner.BurnFuelWhenFly();
    _isBurning = burns;
    if (burns && FlyManager::IsFuelEnd) FlyManager::SetIsFly(false);
}
void BurnerWork::Tell() const {
    const bool isFree = app::SaveFlags::SandboxEnabled;
    FlyManager::FlyTime = isFree ? 0 : _burner.GetCurrentFuel();
    FlyManager::IsFuelEnd = !isFree && FlyManager::FlyTime == 0;
}

}  // namespace stations

SERVICE(stations::BurnerWork)
