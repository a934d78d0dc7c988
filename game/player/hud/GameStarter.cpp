#include "game/player/hud/GameStarter.h"

#include "engine/container/Service.h"
#include "game/ads/attribution/AttributionAnalyticsController.h"
#include "game/assembly/save/LoadGameManager.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/effects/EffectsManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class HudPanelManager;

void GameStarter::Initialize() {
    _loadGameManager.Load();
    _characteristicsManager.Load();
    _effectsManager.Load();
    _perksManager.ChangeAllCoefs();
    _windowsController.Window<HudPanelManager>().Fire();
    _attributionAnalyticsController.Start();
}

}  // namespace player

SERVICE(player::GameStarter)
