#include "game/player/hud/GameStarter.h"

#include "engine/container/Service.h"
#include "game/ads/attribution/AttributionAnalyticsController.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/effects/EffectsManager.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class HudPanelManager;

void GameStarter::Initialize() {
    _saveGameManager.Load();
    _characteristicsManager.Load();
    _effectsManager.Load();
    _perksManager.ChangeAllCoefs();
    assembly::SaveGameManager::SavePause = false;
    _windowsController.Window<HudPanelManager>().Fire();
    _attributionAnalyticsController.Start();
}

}  // namespace player

SERVICE(player::GameStarter)
