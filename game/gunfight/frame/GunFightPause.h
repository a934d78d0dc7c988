#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace ui {
struct Pause;
}

namespace gunfight {

// Whether the level stands still. Each pause is told by the window and by the stack of windows, so only a change
// counts; and once the level is over, nothing lets it run on.
class GunFightPause final : public engine::Implements<> {
public:
    explicit GunFightPause(ui::Pause& pause);
    const engine::Value<bool>& IsPaused() const { return _isPaused; }
    bool IsOver() const { return _isOver; }
    void End();  // won or lost

private:
    ui::Pause& _pause;
    engine::Value<bool> _isPaused = false;
    bool _isOver = false;
};

}  // namespace gunfight
