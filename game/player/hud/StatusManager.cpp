#include "game/player/hud/StatusManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/player/hud/UIHudStatusBar.h"

namespace player {

StatusManager::StatusManager(UIHudStatusBar& view, app::OpenWindow& openWindow) : _view(view) {
    openWindow.Listen(this, &StatusManager::ShowButtons);
}

void StatusManager::ShowButtons(const std::string& window, bool isOpen) {
    const bool shop = !app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop),
               mail = !app::BlockMechanicsService::IsBlocked(app::EMechanic::Mail);
    if (window == "Shop" && _view.Object().ActiveInScene()) return;
    const bool isOwn =
        window == "Shop" || window == "Build" || (window == "UsefulHint" && !building::ReplaceSignals::IsReplace);
    const bool paysHere = isOwn ? isOpen : *building::ReplaceSignals::IsReplace;
    _view.ShowStatusButtons(!paysHere && shop, paysHere && shop, !paysHere && mail);
}

}  // namespace player

SERVICE(player::StatusManager)
