#include "game/player/skills/SkillsManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/ICoins.h"
#include "game/player/skills/SkillBuyWindowManager.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace player {

class SkillsPanelManager;

int SkillsManager::SkillCount() const { return static_cast<int>(_upSaver.Skills().size()); }
int SkillsManager::GetSkillsAvailableNow() const {
    return static_cast<int>(
        std::ranges::count_if(_data.Get(), [&](const SkillValue& skill) { return CanLearn(skill); }));
}
const SkillValue& SkillsManager::Nearest() const {
    return *std::ranges::max_element(_data.Get(), {},
                                     [&](const SkillValue& skill) { return IsOpen(skill) ? 1 + IsPaid(skill) : 0; });
}
bool SkillsManager::IsFree(const SkillValue& skill) const {
    return skill.Uid == SkillBuyWindowManager::TUTORIAL_SKILL && !_upSaver.GetLevelUp(skill.Uid) &&
           quests::ModernQuestBlockService::IsFreeSkill();
}
bool SkillsManager::IsOpen(const SkillValue& skill) const {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    return player && !_upSaver.IsSkillLevelMax(skill) &&
           (IsFree(skill) || _upSaver.IsSkillActive(skill, player->Level + 1));
}
bool SkillsManager::IsPaid(const SkillValue& skill) const {
    const int cost = _upSaver.GetCostSoftCurrentLevel(skill);
    return IsFree(skill) || (cost > 0 && cost <= _coins.Get(money::CoinsType::Soft));
}
void SkillsManager::Open() { _windows.Window<SkillsPanelManager>().Fire(); }

}  // namespace player

SERVICE(player::SkillsManager)
