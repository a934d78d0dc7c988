#include "game/player/skills/SkillsManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

class SkillsPanelManager;

int SkillsManager::SkillCount() const { return static_cast<int>(_upSaver.Skills().size()); }
int SkillsManager::GetSkillsAvailableNow() const {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    return player ? _upSaver.GetQuantityAvailable(player->Level) : 0;
}
void SkillsManager::Open() { _windows.Window<SkillsPanelManager>().Fire(); }

}  // namespace player

SERVICE(player::SkillsManager)
