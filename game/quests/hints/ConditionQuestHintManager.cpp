#include "game/quests/hints/ConditionQuestHintManager.h"

#include "engine/time/Later.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace quests {

class ModernQuestsZarrowJournalManager;

ConditionQuestHintManager::ConditionQuestHintManager(ConditionQuestHintView* view,
                                                     framework::LocalizationManager& localization,
                                                     ui::WindowsController& windows, ModernQuestsChange& change,
                                                     QuestTrackSignal& questTrack,
                                                     framework::OnLanguageChanged& onLanguageChanged)
    : PanelManager(view), _localization(localization), _windows(windows) {
    if (!_view) return;
    _view->Card().Listen({this, [this] { OpenJournal(*_tracked); }});
    _view->DailyCard().Listen({this, [this] { OpenJournal(*_daily); }});
    Show();
    change.Listen(this, &ConditionQuestHintManager::OnQuestsChange);
    questTrack.Listen(this, [this](const FullInfoQuest* quest, const Condition*, QuestTrackSignalAction action) {
        _tracked.reset();
        if (action == QuestTrackSignalAction::StartTrack && quest) _tracked = *quest;
        ShowTracked();
    });
    onLanguageChanged.Listen(this, &ConditionQuestHintManager::Show);
}

void ConditionQuestHintManager::OnQuestsChange(const std::vector<FullInfoQuest>& quests) {
    using enum ModernQuestState;
    const auto find = [&](auto fits) {
        const auto found = std::ranges::find_if(quests, fits);
        return found == quests.end() ? std::nullopt : std::optional(*found);
    };
    const std::string& led = *QuestTrackManager::CurrentQuest;  // empty: he wants no arrow, but reads on
    _tracked = find([&](const FullInfoQuest& quest) {
        const bool isStory = quest.IsOfStory() && quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface;
        return quest.IsIn(Run) && (led.empty() ? isStory : !quest.Is(ModernQuestKind::Daily) && quest.Uid() == led);
    });
    const auto isDaily = [](const FullInfoQuest& quest) { return quest.Is(ModernQuestKind::Daily); };
    _daily = find(
        [&](const FullInfoQuest& quest) { return (isDaily(quest) && quest.IsIn(Run)) || quest.IsIn(PendingReward); });
    if (!_daily) _daily = find([&](const FullInfoQuest& quest) { return isDaily(quest) && quest.IsIn(PendingChoose); });
    Show();
    const bool isFirst = std::ranges::none_of(quests, [](const FullInfoQuest& quest) { return quest.IsIn(Completed); });
    if (_tracked && isFirst && !std::exchange(_hasHelped, true)) Help();
}
// Explains the first card, once nothing else is to be read.
void ConditionQuestHintManager::Help() {
    constexpr double soon = 2;
    _view->GetWorld().Get<engine::Later>().In(this, soon, [this] {
        if (_windows.OpenWindows() > 1)
            Help();
        else if (_view->Card().Running())
            _view->ShowFirstHint();
    });
}

// --- What they tell ---

void ConditionQuestHintManager::Show() {
    ShowTracked();
    ShowDaily();
}
void ConditionQuestHintManager::ShowTracked() {
    if (!_view) return;
    const int step = _tracked ? _tracked->CurrentStep() : -1;
    if (step < 0) return _view->Card().Hide();
    const Condition& asked = _tracked->DbValue->EndConditions[step];
    _view->Card().Set(StepText(*_tracked), asked.Count - _tracked->SaveValue->Remaining[step].Count, asked.Count,
                      asked.Icon);
}
void ConditionQuestHintManager::ShowDaily() {
    if (!_view) return;
    if (!_daily) return _view->DailyCard().Hide();
    const std::string& icon = _daily->DbValue->Icon;
    if (_daily->IsIn(ModernQuestState::PendingReward))
        return _view->DailyCard().Set(_localization.Get("Quest.Reward"), 0, 0, icon);
    if (_daily->IsIn(ModernQuestState::PendingChoose))
        return _view->DailyCard().Set(_localization.Get("Quest.NewDaily"), 0, 0, "UIicon_Quest_02_daily");
    const Condition& asked = _daily->DbValue->EndConditions[0];
    _view->DailyCard().Set(StepText(*_daily), asked.Count - _daily->SaveValue->Remaining[0].Count, asked.Count, icon);
}
// The step's short text, or else what the quest is about.
std::string ConditionQuestHintManager::StepText(const FullInfoQuest& quest) const {
    const Condition* step = quest.CurrentCondition();
    for (const std::string& id : {step ? step->LocalizationShortDescr : "", quest.DbValue->LocalizationDescr})
        if (const std::string text = id.empty() ? "" : _localization.Get(id);
            !text.empty() && text != framework::LocalizationManager::NO_TRANSLATE)
            return text;
    return "";
}

void ConditionQuestHintManager::OpenJournal(const FullInfoQuest& quest) {
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) return;
    using enum TabNames;
    const TabNames tab = quest.IsOfStory()                   ? StoryQuests
                         : quest.Is(ModernQuestKind::Daily)  ? DailyQuests
                         : quest.Is(ModernQuestKind::Normal) ? NormalQuests
                                                             : Achievements;
    _windows.Window<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>().Fire({.Tab = tab, .Value = quest.Uid()});
}

}  // namespace quests

SERVICE(quests::ConditionQuestHintManager)
