#include "game/player/death/NearDeathStarter.h"

#include "engine/container/Service.h"
#include "game/app/settings/AbTestManager.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class NearDeathWindowManager;

void NearDeathStarter::CheckUpHealth(const engine::Callback<bool>& answer) {
    const bool isOffered = _abTest.GetGroupForTest("PlayerDeathTest") == app::AbTestGroupName::NearDeathShow;
    if (isOffered && ui::WindowsController::Exists<NearDeathWindowManager>())
        _windows.Window<NearDeathWindowManager, engine::Callback<bool>>().Fire(answer);
    else
        answer(false);
}

}  // namespace player

SERVICE(player::NearDeathStarter)
