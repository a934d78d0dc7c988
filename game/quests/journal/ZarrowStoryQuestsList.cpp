#include "game/quests/journal/ZarrowStoryQuestsList.h"

#include "engine/container/Container.h"
#include "engine/core/Text.h"
#include "engine/gui/Decoration.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/ui/support/Copies.h"

#include <algorithm>
#include <map>

namespace quests {
namespace {

using enum QuestButtonsViewType;

bool IsTracked(const FullInfoQuest& quest) { return quest.Uid() == *QuestTrackManager::CurrentQuest; }

QuestButtonsViewType TypeOf(const FullInfoQuest& quest) {
    if (quest.IsIn(ModernQuestState::Completed)) return Completed;
    if (!quest.IsIn(ModernQuestState::Run)) return Next;
    return IsTracked(quest) ? Current : InFuture;
}
// An act is done when all its quests are; else it looks like the quest that is furthest on.
QuestButtonsViewType TypeOf(const std::vector<FullInfoQuest>& act) {
    auto best = Completed;
    for (const FullInfoQuest& quest : act) {
        const auto type = TypeOf(quest);
        if (type != Completed) best = best == Completed ? type : std::min(best, type);
    }
    return best;
}

}  // namespace

// --- A quest ---

void StoryQuestView::Set(const std::string& uid, const std::string& name, QuestButtonsViewType type) {
    const bool isOpen = type == Current || type == InFuture;
    _quest = uid;
    _name->SetText(name);
    _name->SetColor(isOpen ? _defaultTextColor : _completedTextColor);
    _nameShadow->SetEnabled(isOpen);
    _questComplete->SetActive(type == Completed);
    _current->SetActive(type == Current);
    const float shade = type == Completed ? 0.85f : 1;
    _background->SetColor({shade, shade, shade, 1});
}
void StoryQuestView::SetSelected(bool on) { _selected->SetActive(on); }

// --- An act ---

const std::vector<StoryQuestView*>& StoryActView::Quests() {
    if (_quests.empty()) _quests = Object().GetAllBelow<StoryQuestView>(engine::Inactive::Include);
    return _quests;
}
void StoryActView::Set(const std::string& act, QuestButtonsViewType type, const std::vector<FullInfoQuest>& quests) {
    _uid = act;
    _actName->SetText(engine::Upper(_localization->Get(act + ".Name")));
    _actName->SetColor({0.89f, 0.89f, 0.89f, type == Current ? 1 : 0.5f});
    _actComplete->SetActive(type == Completed);
    SetSelected(false);

    std::vector<FullInfoQuest> begun;  // those that run first
    for (const FullInfoQuest& quest : quests)
        if (type != Completed && !quest.IsIn(ModernQuestState::PendingStart)) begun.push_back(quest);
    std::ranges::stable_sort(begun, {}, [](const FullInfoQuest& quest) { return quest.SaveValue->State; });
    for (std::size_t i = 0; i < Quests().size(); ++i)
        if (i < begun.size())
            _quests[i]->Set(begun[i].Uid(), _localization->Get(begun[i].DbValue->LocalizationName), TypeOf(begun[i]));
        else
            _quests[i]->Clear();
    ShowQuests(type == Current);
}
void StoryActView::SetSelected(bool on) { _selected->SetActive(on); }
void StoryActView::ShowQuests(bool on) {
    for (StoryQuestView* quest : Quests()) quest->Object().SetActive(on && !quest->Uid().empty());
}
bool StoryActView::SetSelectedQuest(const std::string& uid) {
    for (StoryQuestView* quest : Quests()) quest->SetSelected(quest->Uid() == uid);
    return !uid.empty() && std::ranges::any_of(_quests, [&](StoryQuestView* quest) { return quest->Uid() == uid; });
}
void StoryActView::Listen(const engine::Callback<const std::string&>& onAct,
                          const engine::Callback<const std::string&>& onQuest) {
    _button->Listen(onAct, _uid);
    for (StoryQuestView* quest : Quests()) quest->Listen(onQuest, quest->Uid());
}

// --- All acts ---

void ZarrowStoryQuestsList::Create(const std::vector<FullInfoQuest>& storyQuests) {
    struct Act {
        std::string Name;
        std::vector<FullInfoQuest> Quests;
        QuestButtonsViewType Type = Next;
        bool IsDiary = false;
    };
    std::vector<Act> acts;
    for (const FullInfoQuest& quest : storyQuests) {
        auto act = std::ranges::find(acts, quest.DbValue->Act, &Act::Name);
        if (act == acts.end())
            act = acts.insert(act, {.Name = quest.DbValue->Act, .IsDiary = quest.Is(ModernQuestKind::Diary)});
        act->Quests.push_back(quest);
    }
    for (Act& act : acts) act.Type = TypeOf(act.Quests);
    std::erase_if(acts, [](const Act& act) { return act.Type == Next && !act.IsDiary; });
    std::ranges::stable_sort(acts, {}, [](const Act& act) {
        return static_cast<int>(act.Type) - (act.IsDiary && act.Type != Completed ? 100 : 0);
    });

    ui::ShowCopies(_list, acts.size(), *_prefabStoryAct, *_placeForListAct, *_di);
    for (std::size_t i = 0; i < acts.size(); ++i) _list[i]->Set(acts[i].Name, acts[i].Type, acts[i].Quests);
}

void ZarrowStoryQuestsList::Listen(engine::Callback<const std::string&> onAct,
                                   engine::Callback<const std::string&> onQuest) {
    _onAct = std::move(onAct);
    _onQuest = std::move(onQuest);
    for (const auto& act : _list)
        act->Listen({this, [this](const std::string& uid) { SelectAct(uid), _onAct(uid); }},
                    {this, [this](const std::string& uid) { SetSelected(uid), _onQuest(uid); }});
}
void ZarrowStoryQuestsList::SelectAct(const std::string& uid) {
    for (const auto& act : _list) {
        act->SetSelectedQuest("");
        act->SetSelected(act->Uid() == uid);
        act->ShowQuests(act->Uid() == uid);
    }
}
void ZarrowStoryQuestsList::SetSelected(const std::string& quest) {
    for (const auto& act : _list) {
        act->SetSelected(false);
        act->ShowQuests(act->SetSelectedQuest(quest));
    }
}

}  // namespace quests

COMPONENT(quests::StoryQuestView)
COMPONENT(quests::StoryActView)
COMPONENT(quests::ZarrowStoryQuestsList)
