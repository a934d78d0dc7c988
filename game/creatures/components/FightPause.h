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

namespace creatures {

// Whether fights rest: a window lies over the game, or a cutscene shows. Game time runs on meanwhile.
class FightPause final : public engine::Implements<> {
public:
    FightPause(ui::Pause& pause, ui::PauseSettings& settings, const engine::Clock& clock);
    const engine::Value<bool>& Rests() const { return _rests; }
    double Now() const;  // seconds of game time, without those in which fights rested; it never runs back

private:
    void Tell();
    const engine::Clock& _clock;
    bool _isPause = false, _isSettings = false;
    double _stoodAt = 0, _rested = 0;  // where Now stood when they rested last
    engine::Value<bool> _rests = false;
};

}  // namespace creatures
