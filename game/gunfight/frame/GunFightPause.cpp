#include "game/gunfight/frame/GunFightPause.h"

#include "engine/container/Service.h"
#include "game/ui/windows/WindowSignals.h"

namespace gunfight {

GunFightPause::GunFightPause(ui::Pause& pause) : _pause(pause) {
    pause.Listen(this, [this](bool paused) { _isPaused = paused || _isOver; });
}
void GunFightPause::End() {
    _isOver = true;
    _pause.Fire(true);
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPause)
