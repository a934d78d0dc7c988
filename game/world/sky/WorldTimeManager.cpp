#include "game/world/sky/WorldTimeManager.h"

#include "engine/time/Clock.h"
#include "game/app/save/PlayerJson.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/world/sky/WorldTime.h"

namespace world {

WorldTimeManager::WorldTimeManager(WorldTime& worldTime, framework::ObserverManager& observers,
                                   ui::PauseSettings& pause, engine::Clock& clock)
    : _settings(worldTime),
      _clock(clock),
      _worldTime(framework::MakeObservable<float>("WorldTime")),
      _totalPlayerTime(framework::MakeObservable<float>("TotalPlayerTime")),
      _now(static_cast<double>(worldTime.SecondsInDay) / 24 * worldTime.StartHour) {
    observers.RegisterObservable(_worldTime);
    observers.RegisterObservable(_totalPlayerTime);
    pause.Listen(this, [this](bool paused) { _isPaused = paused; });
    _settings.TimeSpeed = 1;
    Tell();
}

void WorldTimeManager::SetTime(const app::PlayerJson& player) {
    if (player.CurrentWorldTime <= 0) return;
    _now = player.CurrentWorldTime;
    _total = player.TotalPlayerTime;
    Tell();
}
void WorldTimeManager::SaveTime(app::PlayerJson& player) const {
    player.CurrentWorldTime = _worldTime->Value();
    player.TotalPlayerTime = _totalPlayerTime->Value();
}
void WorldTimeManager::Step() {
    const double passed = static_cast<double>(_clock.RealDelta()) * _settings.TimeSpeed;
    _now += passed;
    _total += passed;
    Tell();
}
void WorldTimeManager::Tell() {
    _worldTime->SetValue(static_cast<float>(_now));
    _totalPlayerTime->SetValue(static_cast<float>(_total));
}

}  // namespace world

TABLE(world::WorldTime, "WorldTime")
SERVICE(world::WorldTimeManager)
