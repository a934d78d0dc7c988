#include "game/quests/rewards/QuestListeners.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/rateus/RateUsShow.h"
#include "game/quests/core/QuestSignals.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/music/AudioPlayer.h"

namespace quests {

// --- Keys ---

QuestStatistics::QuestStatistics(app::StatisticsAdd& statisticsAdd, menus::RateUsShow& rateUsShow,
                                 ModernQuestStart& start, ModernQuestConditionComplete& conditionComplete,
                                 ModernQuestComplete& complete)
    : _statisticsAdd(statisticsAdd), _rateUsShow(rateUsShow) {
    start.Listen(this, [this](const FullInfoQuest& quest) {
        if (quest.IsAnnouncedAgain) return;  // else all talks would begin anew
        _statisticsAdd.Fire("start.quest." + quest.Uid(), 1);
        TellSteps(quest);
    });
    conditionComplete.Listen(this, [this](const FullInfoQuest& quest, int) { TellSteps(quest); });
    complete.Listen(this, [this](const FullInfoQuest& quest) { _statisticsAdd.Fire("end.quest." + quest.Uid(), 1); });
}
void QuestStatistics::TellSteps(const FullInfoQuest& quest) {
    const auto tell = [&](const char* what, int step) {
        _statisticsAdd.Fire(quest.Uid() + what + std::to_string(step + 1), 1);
    };
    const std::vector<Condition> steps = quest.SaveValue->Remaining;  // listeners may end more of them
    const int current = quest.CurrentStep();
    for (int i = 0; i < std::ssize(steps); ++i)
        if (steps[i].IsDone()) tell(".finish.", i);
    if (current >= 0) tell(".start.", current);
    _rateUsShow.Fire();
}

// --- Analytics ---

QuestAnalytics::QuestAnalytics(ads::AnalyticsRaft& analytics, ModernQuestStart& start,
                               ModernQuestConditionComplete& conditionComplete, ModernQuestComplete& complete) {
    start.Listen(this, [&analytics](const FullInfoQuest& quest) {
        if (!quest.IsAnnouncedAgain) analytics.StartQuest(quest);
    });
    conditionComplete.Listen(this,
                             [&analytics](const FullInfoQuest& quest, int step) { analytics.StepQuest(quest, step); });
    complete.Listen(this, [&analytics](const FullInfoQuest& quest) { analytics.FinishQuest(quest); });
}

// --- News ---

AcceptedQuestNews::AcceptedQuestNews(ModernQuestStart& start, ui::AlertsWithOwnDataShow& alertsShow,
                                     framework::LocalizationManager& localization) {
    start.Listen(this, [&](const FullInfoQuest& quest) {
        if (quest.IsAnnouncedAgain || quest.IsOfStory() || !quest.DbValue->StartEvent.starts_with("Npc.")) return;
        alertsShow.Fire({.Uid = "AcceptedQuest",
                         .Type = ui::AlertTypes::First,
                         .Priority = 3,
                         .Time = 4,
                         .LocalizationTxt = engine::Format(localization.Get("Alerts.AcceptedQuest"),
                                                           localization.Get(quest.DbValue->LocalizationName)),
                         .Icon = quest.DbValue->Icon});
    });
}

// --- Sounds ---

ModernQuestsSoundSystem::ModernQuestsSoundSystem(ModernQuestStart& start, ModernQuestComplete& complete,
                                                 world::AudioPlayer& audioPlayer)
    : _audioPlayer(&audioPlayer) {
    using enum ModernQuestKindByReward;
    start.Listen(this, [this](const FullInfoQuest& quest) {
        if (!quest.IsAnnouncedAgain && quest.DbValue->KindByReward != NoInterface)
            _sounds.emplace(EQuestSoundPriority::StartQuest, "quest_start");
    });
    complete.Listen(this, [this](const FullInfoQuest& quest) {
        const auto reward = quest.DbValue->KindByReward;
        if (reward != NoInterface && reward != InstantReward)
            _sounds.emplace(EQuestSoundPriority::EndQuest, "quest_complete");
    });
}
void ModernQuestsSoundSystem::Tick() {
    if (_sounds.empty()) return;
    if (_frames < 0) {
        if (_audioPlayer) _audioPlayer->PlayOnQuestSource(_sounds.begin()->second);
        _sounds.clear();
        _frames = frameBuffer;
    }
    --_frames;
}

}  // namespace quests

SERVICE(quests::QuestStatistics)
SERVICE(quests::QuestAnalytics)
SERVICE(quests::AcceptedQuestNews)
SERVICE(quests::ModernQuestsSoundSystem)
