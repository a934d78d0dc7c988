#include "game/player/hud/HudSight.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

bool HudSight::IsClear() const {
    return _windows.OpenWindows() <= 1 && _hudInterface.IsVisible() && !_shading.Object().ActiveInScene() &&
           !app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons);
}

}  // namespace player

SERVICE(player::HudSight)
