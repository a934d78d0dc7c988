#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace engine {
class Clock;
}
namespace ui {
struct Pause;
struct PauseSettings;
}  // namespace ui
namespace world {
class FlyView;
}

namespace stations {

class BurnerManager;

// Burns a unit for each second that the raft hangs or climbs in the air, and ends the flight when there is none. It
// rests as long as anything pauses the game.
class BurnerWork final : public engine::Implements<engine::ITickable> {
public:
    BurnerWork(BurnerManager& burner, engine::Clock& clock, world::FlyView* raft, ui::Pause& pause,
               ui::PauseSettings& pauseSettings);
    void Tick() override;
    const engine::Value<bool>& IsBurning() const { return _isBurning; }

private:
    void Tell() const;  // the flight how long it can last
    BurnerManager& _burner;
    engine::Clock& _clock;
    engine::Ref<world::FlyView> _raft;
    double _untilNext = 0;  // seconds
    bool _isPaused = false, _isPausedBySettings = false;
    engine::Value<bool> _isBurning{false};
};

}  // namespace stations
