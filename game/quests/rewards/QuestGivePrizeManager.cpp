#include "game/quests/rewards/QuestGivePrizeManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestProxyFire.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/rewards/QuestRewardWindowManager.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace quests {

QuestGivePrizeManager::QuestGivePrizeManager(QuestGivePrizeManagerNeeds needs, ModernQuestGivePrize& givePrize,
                                             engine::Later& later)
    : QuestGivePrizeManagerNeeds(needs) {
    givePrize.Listen(this, &QuestGivePrizeManager::OnGivePrize);
    _owing = later.Every(this, 0, 1, &QuestGivePrizeManager::GiveWhatIsOwed);
}
void QuestGivePrizeManager::GiveWhatIsOwed() {
    if (app::SaveFlags::NeedStatisticsWindow) return;  // the dead carry nothing yet
    _owing.Cancel();
    for (const FullInfoQuest& quest : _saver.GetFullInfo())
        if (quest.IsIn(ModernQuestState::Completed) &&
            quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface)
            OnGivePrize(quest);
}

void QuestGivePrizeManager::OnGivePrize(const FullInfoQuest& quest) {
    if (quest.SaveValue->IsTookReward || std::ranges::count(_shown, quest.Uid())) return;
    if (building::ReplaceSignals::IsReplace) _replaceSignals.ResetReplace.Fire();
    if (quest.DbValue->KindByReward == ModernQuestKindByReward::InstantReward) return Pay(quest);
    _shown.push_back(quest.Uid());
    _sequencer.AddInQueue<QuestRewardWindowManager, QuestRewardWindowValue>(
        {.Quest = quest, .OnClose = {this, [this, quest] {
                                         std::erase(_shown, quest.Uid());
                                         Pay(quest);
                                     }}});
}

void QuestGivePrizeManager::Pay(const FullInfoQuest& quest) {
    if (std::exchange(quest.SaveValue->IsTookReward, true)) return;
    AddItems(quest);
    for (int times = quest.SaveValue->IsDoubled ? 2 : 1; times > 0; --times)
        _addExperience.Fire(player::ExpType::Quest);
    _saver.Save();
    _analytics.RewardQuest(quest);
    _proxyFire.FireQuestsChange();
    _rewarded.Fire(quest);
}

void QuestGivePrizeManager::AddItems(const FullInfoQuest& quest) {
    items::AddItemData data{.Placement = "Quest." + quest.Uid() + "_QuestDone.Inventory",
                            .IfNotEnoughPlaceThenSendToMail = true};
    for (const Reward& reward : quest.DbValue->Rewards) {
        const int quantity = reward.Quantity * (quest.SaveValue->IsDoubled ? 2 : 1);
        if (const auto coins = money::CoinsOf(reward.Item))
            _coinsAdd.Fire({.Type = *coins, .Quantity = quantity, .Placement = "QuestDone-" + quest.Uid()});
        else
            data.Items.Put(reward.Item, quantity, _items.Get(reward.Item)->Durability, reward.Rare);
    }
    if (!data.Items.Items.empty()) _addItemGroup.Fire(data);
}

}  // namespace quests

SERVICE(quests::QuestGivePrizeManager)
