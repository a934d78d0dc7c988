#include "game/player/hud/GameStarter.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AttributionAnalyticsController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveGameManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/chains/rows/ChainsData.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/effects/EffectsManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/ERaftType.h"

namespace player {

class HudPanelManager;

void GameStarter::Initialize() {
    _saveGameManager.Load();
    _characteristicsManager.Load();
    _effectsManager.Load();
    _perksManager.ChangeAllCoefs();
    app::SaveGameManager::SavePause = false;
    OpenFirstMechanics();
    _windowsController.Window<HudPanelManager>().Fire();
    _attributionAnalyticsController.Start();
}

// Until the story opens them one at a time. Once a game has them, what is closed again stays closed.
void GameStarter::OpenFirstMechanics() {
    using enum app::EMechanic;
    if (chains::StorySwitch::IsOn) return;
    _blockMechanicsService.Unblock(app::BlockMechanicsService::IsBlocked(NewGame) ? ~Shop : StationReplace);
    _blockRecipesService.UnblockAll();
    _builder.LoadRaft(world::ERaftType::Island);
}

}  // namespace player

SERVICE(player::GameStarter)
