#include "game/quests/journal/ZarrowQuestPanelManager.h"

#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/ModernQuestRewardService.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/daily/DailyQuestInitializer.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/quests/journal/ShowQuest.h"
#include "game/quests/sequences/SequenceToPrizeManager.h"
#include "game/quests/sequences/ZarrowPrizeSequenceManager.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace quests {

class ModernQuestsZarrowJournalManager;

void ZarrowQuestPanelView::ShowPanel(TabNames tab) {
    _storyQuestsPanel->SetActive(tab == TabNames::StoryQuests);
    _normalQuestsPanel->SetActive(tab == TabNames::NormalQuests);
    _dailyQuestsPanel->SetActive(tab == TabNames::DailyQuests);
    _achievementsPanel->SetActive(tab == TabNames::Achievements);
}

// --- What is shown ---

ZarrowQuestPanelManager::ZarrowQuestPanelManager(ZarrowQuestPanelView* view, ZarrowQuestPanelManagerNeeds needs,
                                                 ModernQuestsChange& change)
    : Extends(view), ZarrowQuestPanelManagerNeeds(needs) {
    change.Listen(this, [this](const std::vector<FullInfoQuest>& quests) {
        _current = quests;
        SetQuests();
    });
}
void ZarrowQuestPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    SetQuests();
}
void ZarrowQuestPanelManager::SetTab(TabNames tab) {
    _currentTab = tab;
    if (tab == TabNames::DailyQuests) _dailyQuests.Init();
}

void ZarrowQuestPanelManager::SetQuests() {
    if (!_view || !_view->Running() || _currentTab == TabNames::Empty) return;
    _view->ShowPanel(_currentTab);
    if (_currentTab == TabNames::NormalQuests) SetNormalQuests();
    if (_currentTab == TabNames::DailyQuests) SetDailyQuests();
    if (_currentTab == TabNames::StoryQuests) SetStoryQuests();
}

std::vector<FullInfoQuest> ZarrowQuestPanelManager::Of(ModernQuestKind kind) const {
    std::vector<FullInfoQuest> quests;
    for (const FullInfoQuest& quest : _current)
        if (quest.Is(kind) && quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface &&
            !quest.IsIn(ModernQuestState::Completed) && !quest.IsIn(ModernQuestState::PendingStart))
            quests.push_back(quest);
    return quests;
}

TabNames ZarrowQuestPanelManager::WaitingTab() const {
    for (const auto& [kind, tab] : {std::pair{ModernQuestKind::Normal, TabNames::NormalQuests},
                                    {ModernQuestKind::Daily, TabNames::DailyQuests}}) {
        const SequenceSaveValue* sequence = _counts.Get(kind);
        if (sequence && sequence->IsPrizeNow()) return tab;
        for (const FullInfoQuest& quest : Of(kind))
            if (quest.IsIn(ModernQuestState::PendingReward)) return tab;
    }
    return TabNames::StoryQuests;
}
TabNames ZarrowQuestPanelManager::FirstTab() const {
    const TabNames waiting = WaitingTab();
    const bool hasStory = std::ranges::any_of(_current, [](const FullInfoQuest& quest) {
        return !quest.DbValue->Act.empty() && !quest.IsIn(ModernQuestState::PendingStart) &&
               !quest.IsIn(ModernQuestState::Completed);
    });
    const bool hasTask = !Of(ModernQuestKind::Normal).empty();
    return waiting == TabNames::StoryQuests && !hasStory && hasTask ? TabNames::NormalQuests : waiting;
}

void ZarrowQuestPanelManager::SetNormalQuests() {
    const std::vector<FullInfoQuest> quests = Of(ModernQuestKind::Normal);
    _view->NormalQuests().Set(quests, Actions());
    _view->NormalQuests().ShowProhibitedText(quests.empty(), _localization.Get("No.QuestNow"));
    RefreshButtons(_view->NormalQuests());
    const auto toCome = std::ranges::count_if(_current, [](const FullInfoQuest& quest) {
        return quest.Is(ModernQuestKind::Normal) &&
               quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface &&
               !quest.IsIn(ModernQuestState::PendingReward) && !quest.IsIn(ModernQuestState::Completed);
    });
    _sequences.Init(*_view->NormalSequencePrize, static_cast<int>(toCome));
}

void ZarrowQuestPanelManager::SetDailyQuests() {
    _view->DailyQuests().Set(Of(ModernQuestKind::Daily), Actions());
    RefreshButtons(_view->DailyQuests());
    _isTimeTick = _dailyQuests.IsInit() && _dailyQuests.IsTime();
    ShowDailyText();
    _sequences.Init(*_view->DailySequencePrize);
}
void ZarrowQuestPanelManager::ShowDailyText() {
    if (_isTimeTick)
        _view->DailyQuests().ShowProhibitedText(true, _localization.Get("DailyQuest.Wait1"), _dailyQuests.GetTime());
    else
        _view->DailyQuests().ShowProhibitedText(!_dailyQuests.IsInit(), _localization.Get("DailyQuest.Wait2"));
}
void ZarrowQuestPanelManager::Tick() {
    if (!_isTimeTick || !_view->Running() || _currentTab != TabNames::DailyQuests) return;
    _isTimeTick = _dailyQuests.IsTime();
    ShowDailyText();
}

void ZarrowQuestPanelManager::RefreshButtons(const ZarrowNormalQuestsList& list) {
    using enum ModernQuestState;
    const auto& lines = list.Quests();
    const bool isBusy = std::ranges::any_of(lines, [](const ZarrowQuestInLine* line) {
        return line->Quest().IsIn(Run) || line->Quest().IsIn(PendingReward);
    });
    for (ZarrowQuestInLine* line : lines) {
        const FullInfoQuest& quest = line->Quest();
        const Condition* step = quest.CurrentCondition();
        line->RefreshButtons(_showQuest.IsButtonShowForQuest(quest), quest.IsIn(PendingReward), false,
                             step && !step->Track.empty());
        line->SetQuestStartButtons(quest.IsIn(PendingChoose), !isBusy);
        line->SwitchTrack(quest.Uid() != *QuestTrackManager::CurrentQuest);
    }
}

// --- The story ---

void ZarrowQuestPanelManager::SetStoryQuests() {
    std::vector<FullInfoQuest> quests;
    std::ranges::copy_if(_current, std::back_inserter(quests),
                         [](const FullInfoQuest& quest) { return !quest.DbValue->Act.empty(); });
    _view->StoryQuests().Create(quests);
    _view->StoryQuests().Listen({this, &ZarrowQuestPanelManager::ShowStoryAct},
                                {this, &ZarrowQuestPanelManager::ShowStoryQuest});

    // Shows the quest that he follows, else the act that he is in.
    const FullInfoQuest *tracked = nullptr, *latest = nullptr;
    for (const FullInfoQuest& quest : quests) {
        if (quest.IsIn(ModernQuestState::PendingStart)) continue;
        latest = &quest;
        if (quest.IsIn(ModernQuestState::Run) && quest.Uid() == *QuestTrackManager::CurrentQuest) tracked = &quest;
    }
    if (tracked) {
        _view->StoryQuests().SetSelected(tracked->Uid());
        ShowStoryQuest(tracked->Uid());
    } else if (latest) {
        ShowStoryAct(latest->DbValue->Act);
    } else {
        _view->StoryDescription().ShowNothing();
    }
}
void ZarrowQuestPanelManager::ShowStoryAct(const std::string& act) { _view->StoryDescription().SetActDescription(act); }
void ZarrowQuestPanelManager::ShowStoryQuest(const std::string& uid) {
    const auto quest = std::ranges::find(_current, uid, &FullInfoQuest::Uid);
    if (quest != _current.end())
        _view->StoryDescription().SetQuest(*quest, {this, &ZarrowQuestPanelManager::OnTake},
                                           {this, &ZarrowQuestPanelManager::OnTrack});
}

// --- What the player does ---

QuestLineActions ZarrowQuestPanelManager::Actions() {
    return {.OnShow = {&_showQuest, &ShowQuest::OnShow},
            .OnTake = {this, &ZarrowQuestPanelManager::OnTake},
            .OnDouble = {this, &ZarrowQuestPanelManager::OnDouble},
            .OnTrack = {this, &ZarrowQuestPanelManager::OnTrack},
            .OnStartQuest = {this, [this](const FullInfoQuest& quest) {
                                 _quests.ForcedStartQuest(quest.Uid(), ModernQuestState::Run);
                             }}};
}

void ZarrowQuestPanelManager::OnTrack(const FullInfoQuest& quest) {
    const bool isStarting = quest.Uid() != *QuestTrackManager::CurrentQuest;
    const int step = quest.CurrentStep();
    if (step < 0) return;
    const Condition& open = quest.SaveValue->Remaining[step];
    if (isStarting && !QuestTrackManager::CurrentQuest->empty())
        _questTrack.Fire(nullptr, nullptr, QuestTrackSignalAction::StopTrack);
    _questTrack.Fire(&quest, &open,
                     isStarting ? QuestTrackSignalAction::StartTrack : QuestTrackSignalAction::StopTrack);
    const std::string uid = quest.Uid();  // the button that told of it is set anew now
    SetQuests();
    if (_currentTab != TabNames::StoryQuests) return;
    _view->StoryQuests().SetSelected(uid);
    ShowStoryQuest(uid);
}
void ZarrowQuestPanelManager::OnTake(const FullInfoQuest& quest) {
    _windows.Close<ModernQuestsZarrowJournalManager>();
    _rewards.TakeReward(quest.Uid());
    ComeBack();
    _sequencer.Now();
}
// The journal opens again after this prize, while others wait there, or on the day's page the next task.
void ZarrowQuestPanelManager::ComeBack() {
    TabNames tab = WaitingTab();
    if (tab == TabNames::StoryQuests && _currentTab == TabNames::DailyQuests &&
        std::ranges::any_of(Of(ModernQuestKind::Daily),
                            [](const FullInfoQuest& quest) { return quest.IsIn(ModernQuestState::PendingChoose); }))
        tab = TabNames::DailyQuests;
    if (tab != TabNames::StoryQuests)
        _sequencer.AddInQueue<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>({.Tab = tab});
}
void ZarrowQuestPanelManager::OnDouble(const FullInfoQuest& quest) {
    _advertise.ShowVideo("double_quest", {this, [this, uid = quest.Uid()] { _rewards.TakeDoubleReward(uid); }});
}

}  // namespace quests

COMPONENT(quests::ZarrowQuestPanelView)
SERVICE(quests::ZarrowQuestPanelManager)
