#include "game/quests/core/ModernQuestRewardService.h"

#include "engine/container/Service.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestProxyFire.h"
#include "game/quests/core/QuestSignals.h"

namespace quests {

bool ModernQuestRewardService::Complete(const std::string& uid, bool isDoubled) {
    using enum ModernQuestState;
    const auto quest = _saver.Get(uid);
    if (!quest || quest->SaveValue->IsTookReward || (!quest->IsIn(Completed) && !quest->IsIn(PendingReward)))
        return false;
    quest->SaveValue->State = Completed;
    quest->SaveValue->IsDoubled |= isDoubled;
    _saver.Save();
    _proxyFire.FireQuestsChange();
    return true;
}
void ModernQuestRewardService::TakeReward(const std::string& uid) {
    engine::Log("[ModernQuestRewardService] take reward for quest [" + uid + "]");
    if (Complete(uid, false)) _givePrize.Fire(*_saver.Get(uid));
}
void ModernQuestRewardService::TakeDoubleReward(const std::string& uid) { Complete(uid, true); }

}  // namespace quests

SERVICE(quests::ModernQuestRewardService)
