#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace ui {
struct Pause;
struct PauseSettings;
}  // namespace ui

namespace creatures {

// Whether fights rest: a window lies over the game, or a cutscene shows. Game time runs on meanwhile.
class FightPause final : public engine::Implements<> {
public:
    FightPause(ui::Pause& pause, ui::PauseSettings& settings);
    const engine::Value<bool>& Rests() const { return _rests; }

private:
    void Tell() { _rests = _isPause || _isSettings; }
    bool _isPause = false, _isSettings = false;
    engine::Value<bool> _rests = false;
};

}  // namespace creatures
