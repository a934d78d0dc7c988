#include "game/creatures/components/FightPause.h"

#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/time/Clock.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace creatures {

FightPause::FightPause(ui::Pause& pause, ui::PauseSettings& settings, const engine::Clock& clock) : _clock(clock) {
    pause.Listen(this, [this](bool isOn) { _isPause = isOn, Tell(); });
    settings.Listen(this, [this](bool isOn) { _isSettings = isOn, Tell(); });
}

double FightPause::Now() const { return _rests ? _stoodAt : std::max(_stoodAt, _clock.Game() - _rested); }
void FightPause::Tell() {
    const bool rests = _isPause || _isSettings;
    if (rests == _rests) return;
    if (rests)
        _stoodAt = Now();
    else
        _rested = _clock.Game() - _stoodAt;
    _rests = rests;
}

class FightPauseInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<FightPause>(); }
};

}  // namespace creatures

SERVICE(creatures::FightPause)
INSTALLER_OF("Game", creatures::FightPauseInstaller)
