#pragma once
#include "game/framework/observables/Observable.h"
#include "game/framework/routines/Stepables.h"

namespace app {
struct PlayerJson;
}
namespace engine {
class Clock;
}
namespace ui {
struct PauseSettings;
}

namespace world {

class WorldTime;

// The clock of the world: the observables "WorldTime" and "TotalPlayerTime", in seconds. The save game keeps them.
class WorldTimeManager final : public engine::Implements<framework::IStepable> {
public:
    WorldTimeManager(WorldTime& worldTime, framework::ObserverManager& observers, ui::PauseSettings& pause,
                     engine::Clock& clock);
    void SetTime(const app::PlayerJson& player);  // goes on where the save ended
    void SaveTime(app::PlayerJson& player) const;
    bool IsPaused() const override { return _isPaused; }
    void Step() override;

private:
    void Tell();
    WorldTime& _settings;
    engine::Clock& _clock;
    std::shared_ptr<framework::Observable<float>> _worldTime, _totalPlayerTime;
    double _now, _total = 0;  // the steps are too small for a float that has run for a week
    bool _isPaused = false;
};

}  // namespace world
