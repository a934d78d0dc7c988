#include "game/quests/journal/ZarrowStoryQuestDescription.h"

#include "engine/container/Container.h"
#include "engine/core/Text.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/quests/rewards/RewardCells.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/ui/support/Copies.h"
#include "game/ui/widgets/SwitchButtons.h"

#include <algorithm>

namespace quests {

void QuestStepView::Set(const std::string& text, int current, int max) {
    const bool isDone = current >= max;
    _text->SetText(max > 1 ? engine::Format("{0} {1} / {2}", text, std::min(current, max), max) : text);
    _completedSign->SetActive(isDone);
    _round->SetActive(!isDone);
}

void ZarrowStoryQuestDescription::Inject(ZarrowStoryQuestDescriptionNeeds needs) {
    _needs = std::make_shared<ZarrowStoryQuestDescriptionNeeds>(needs);
}

void ZarrowStoryQuestDescription::ShowNothing() {
    _actDescriptionPanel->SetActive(true);
    _questDescriptionPanel->SetActive(false);
    _actDescription->SetText(_needs->Localization.Get("No.StoryYet"));
}
void ZarrowStoryQuestDescription::SetActDescription(const std::string& act) {
    _actDescriptionPanel->SetActive(true);
    _questDescriptionPanel->SetActive(false);
    const auto& texts = _needs->Localization;
    _actDescription->SetText("<b>" + texts.Get(act + ".Name") + "</b>\n\n" + texts.Get(act + ".Description"));
}

void ZarrowStoryQuestDescription::SetQuest(const FullInfoQuest& quest, const Action& onTakeReward,
                                           const Action& onTrack) {
    _actDescriptionPanel->SetActive(false);
    _questDescriptionPanel->SetActive(true);
    _questName->SetText(engine::Upper(_needs->Localization.Get(quest.DbValue->LocalizationName)));
    _questDescription->SetText(_needs->Localization.Get(quest.DbValue->LocalizationDescr));
    SetSteps(quest);
    SetRewards(quest);

    using enum ModernQuestState;
    const bool isRunning = quest.IsIn(Run),
               hasPrize = quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface;
    const bool isPrizeWaiting =
        hasPrize && !quest.SaveValue->IsTookReward && (quest.IsIn(PendingReward) || quest.IsIn(Completed));
    _rewardsBlock->SetActive(isRunning || isPrizeWaiting);
    _takeRewardButton->Object().SetActive(isPrizeWaiting);
    _takeRewardButton->Set(true);
    _takeRewardButton->Listen(engine::Callback<>(this, [quest, onTakeReward] { onTakeReward(quest); }));
    _trackButton->Object().SetActive(isRunning && !quest.SaveValue->IsDone());
    _trackButton->Set(quest.Uid() != *QuestTrackManager::CurrentQuest);
    _trackButton->Listen(engine::Callback<>(this, [quest, onTrack] { onTrack(quest); }));
}

// A step may wait until the one before it is done.
void ZarrowStoryQuestDescription::SetSteps(const FullInfoQuest& quest) {
    const auto& asked = quest.DbValue->EndConditions;
    const auto& open = quest.SaveValue->Remaining;
    ui::ShowCopies(_lines, asked.size(), *_questStepPrefab, *_questStepsPlace, _needs->Container);
    int last = -1;  // that is shown
    for (std::size_t i = 0; i < asked.size(); ++i) {
        const bool isShown = !(i > 0 && asked[i].NotShowStep && !open[i - 1].IsDone());
        _lines[i]->Object().SetActive(isShown);
        if (!isShown) continue;
        ++last;
        const std::string text = _needs->Localization.Get(asked[i].LocalizationKey);
        _lines[i]->Set(text, asked[i].Count - open[i].Count, asked[i].Count);
    }
    // To the open step; at the end to the last one.
    const int step = quest.CurrentStep();
    const float passed = step < 0 || last < 1 ? 1 : static_cast<float>(step) / static_cast<float>(last);
    GetWorld().Get<engine::Later>().In(this, 0, [this, passed] { _steps->SetVerticalPosition(1 - passed); });
}

void ZarrowStoryQuestDescription::SetRewards(const FullInfoQuest& quest) {
    const items::Items& table = _needs->Items;
    _expRewardCell->Set(*table.Get("Experience"), _needs->Experience.GetAmountExperience(player::ExpType::Quest));
    ShowRewards(_rewardCells, quest, table);
}

}  // namespace quests

COMPONENT(quests::QuestStepView)
COMPONENT(quests::ZarrowStoryQuestDescription)
