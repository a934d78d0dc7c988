#include "game/creatures/components/FightPause.h"

#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"

namespace creatures {

FightPause::FightPause(ui::Pause& pause, ui::PauseSettings& settings) {
    pause.Listen(this, [this](bool isOn) { _isPause = isOn, Tell(); });
    settings.Listen(this, [this](bool isOn) { _isSettings = isOn, Tell(); });
}

class FightPauseInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<FightPause>(); }
};

}  // namespace creatures

SERVICE(creatures::FightPause)
INSTALLER_OF("Game", creatures::FightPauseInstaller)
