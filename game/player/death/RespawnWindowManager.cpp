#include "game/player/death/RespawnWindowManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/player/death/DeathController.h"
#include "game/player/health/InvulnerableManager.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class StatisticsWindowManager;
class StatisticsWindowManager2;

void RespawnWindowManager::OnNewGame() {
    if (SavePlayer(app::RespawnType::Free)) Close();
}
void RespawnWindowManager::OnPaid() { GoToGame(app::RespawnType::Watch); }
void RespawnWindowManager::OnSubscription() { GoToGame(app::RespawnType::Subscription); }

bool RespawnWindowManager::SavePlayer(app::RespawnType type) {
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return false;
    player->RespawnType = type;
    player->IsDie = true;
    if (_deathController) _deathController->ForgetThings();
    _playerManager.SaveData();
    return true;
}
void RespawnWindowManager::GoToGame(app::RespawnType type) {
    if (!SavePlayer(type)) return;
    Close();
    if (_invulnerableManager) _invulnerableManager->SetInvulnerable();
}
void RespawnWindowManager::Close() {
    if (_shading) _shading->ShowFromDark({}, 0.5f);
    _windows.Close<StatisticsWindowManager>();
    _windows.Close<StatisticsWindowManager2>();
}

}  // namespace player

SERVICE(player::RespawnWindowManager)
