#include "game/quests/tracking/QuestTrackManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Recipe.h"
#include "game/npc/spawning/INpcMarkerController.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"

#include <algorithm>

namespace quests {

using enum QuestTrackSignalAction;

QuestTrackManager::QuestTrackManager(QuestTrackManagerNeeds needs, ModernQuestStart& start,
                                     ModernQuestConditionComplete& conditionComplete, ModernQuestsChange& change)
    : QuestTrackManagerNeeds(std::move(needs)) {
    CurrentTrack = "";  // its pointer has gone with the last scene
    _questTrack.Listen(this, &QuestTrackManager::OnQuestTrack);
    _locationTrack.Listen(this, [](const std::string& location) { CurrentLocation = location; });
    change.Listen(this, &QuestTrackManager::ChooseTrack);
    start.Listen(this, [this](const FullInfoQuest& quest) {
        if (quest.IsOfStory() && !quest.IsAnnouncedAgain) Track(quest);
    });
    conditionComplete.Listen(this, [this](const FullInfoQuest& quest, int) {
        if (quest.Uid() == *CurrentQuest && quest.SaveValue->IsDone()) _questTrack.Fire(nullptr, nullptr, StopTrack);
    });
}
void QuestTrackManager::TrackOnLocation(const std::string& uid) {
    if (*CurrentLocation != uid) ChooseTrack(_saver.GetFullInfo());
}
static std::string WantedThing(const Condition& step) {
    constexpr std::string_view craft = "craft.item.";
    if (step.Event.starts_with(craft)) return step.Event.substr(craft.size());
    return step.Type == EQuestTask::CheckItems ? step.Event : "";
}
std::vector<std::string> QuestTrackManager::WantedThings() const {
    std::vector<std::string> things;
    const auto quest = _saver.Get(*CurrentQuest);
    if (!quest) return things;
    for (const Condition& step : quest->SaveValue->Remaining)
        if (const std::string thing = WantedThing(step); !step.IsDone() && !thing.empty()) things.push_back(thing);
    return things;
}

// --- Which quest ---

void QuestTrackManager::ChooseTrack(const std::vector<FullInfoQuest>& quests) {
    if (_saved->IsLeft) return;
    const FullInfoQuest* chosen = nullptr;
    const auto rank = [this](const FullInfoQuest& quest) {
        if (!quest.IsIn(ModernQuestState::Run) || quest.SaveValue->IsDone()) return 0;
        if (quest.Uid() == _saved->Quest) return 4;
        return quest.Is(ModernQuestKind::Diary)      ? 3
               : quest.Is(ModernQuestKind::Parallel) ? 2
               : quest.Is(ModernQuestKind::Normal)   ? 1
                                                     : 0;
    };
    for (const FullInfoQuest& quest : quests)
        if (rank(quest) > (chosen ? rank(*chosen) : 0)) chosen = &quest;
    if (chosen)
        Track(*chosen);
    else if (!CurrentQuest->empty())
        _questTrack.Fire(nullptr, nullptr, StopTrack);
}

void QuestTrackManager::Track(const FullInfoQuest& quest) {
    const auto& steps = quest.SaveValue->Remaining;
    const auto step = std::ranges::find_if_not(steps, &Condition::IsDone);
    if (step == steps.end()) return;
    if (quest.Uid() != *CurrentQuest || step->Track != *CurrentTrack) {
        if (!CurrentQuest->empty()) _questTrack.Fire(nullptr, nullptr, StopTrack);
        _questTrack.Fire(&quest, &*step, StartTrack);
    }
    const std::string place = _maker.value_or("").empty() ? step->TrackLocation : "";  // a station stands on his raft
    if (*CurrentLocation != place) _locationTrack.Fire(place);
}

// --- Where it leads ---

void QuestTrackManager::OnQuestTrack(const FullInfoQuest* quest, const Condition* step, QuestTrackSignalAction action) {
    ShowTrack(std::exchange(*CurrentTrack, ""), false);
    _showQuestPoint.StopShow();
    CurrentQuest = "";
    CurrentLocation = "";
    const bool isLed = action == StartTrack && quest && step;
    *_saved = {isLed ? quest->Uid() : "", quest && !isLed};  // the game itself names none when it stops
    _saved.Save();
    if (!isLed) return;
    CurrentQuest = quest->Uid();
    CurrentTrack = step->Track;
    CurrentQuestAnalytics = step->AnalyticsKey;
    if (StartQuestAnalytics->empty()) StartQuestAnalytics = step->AnalyticsKey;
    _maker.reset();
    ShowTrack(step->Track, true);
    CountParts();
    Track(*quest);
}

void QuestTrackManager::ShowTrack(const std::string& track, bool on) {
    const std::vector<std::string> parts = engine::Split(track, ".");
    if (parts.size() > 1 && parts[0] == "Npc") {
        if (_npcMarkers) _npcMarkers->ShowQuestMarker(parts[1], on);
    } else if (parts.size() > 1 && parts[0] == "Many")
        on ? _showMultipleQuestPoints.Show(parts[1]) : _showMultipleQuestPoints.Stop();
    else if (on && !track.empty())
        _showQuestPoint.FindAndShowPointer({.Uid = track});
}

// Who has the parts of all that he is to make isn't led to more of them, but to the station that makes it.
void QuestTrackManager::CountParts() {
    const auto maker = Maker();
    if (std::exchange(_maker, maker) == maker) return;
    ShowTrack(*CurrentTrack, !maker);
    if (maker) ShowTrack(*maker, true);
    if (const auto quest = _saver.Get(*CurrentQuest)) Track(*quest);
}
std::optional<std::string> QuestTrackManager::Maker() const {
    const auto quest = CurrentTrack->starts_with("Many.") ? _saver.Get(*CurrentQuest) : std::nullopt;
    if (!quest || quest->SaveValue->IsDone()) return {};
    const Condition& step = *std::ranges::find_if_not(quest->SaveValue->Remaining, &Condition::IsDone);
    const std::string thing = WantedThing(step);
    const items::StackContainer& held = _backpacks.GetInventoryWithBags();
    if (const craft::RecipeModel* recipe = _recipes.GetRecipeByResult(thing))
        return held.HasAll(recipe->DbValue->Ingredients(), step.Count) ? std::optional<std::string>("") : std::nullopt;
    const stations::StationRecipe* work = _stations.GetRecipeWithResult(thing);
    if (!work || work->Consume.empty()) return {};
    const int atOnce = work->Result.front().Amount, times = (step.Count + atOnce - 1) / atOnce - _owned->InWork(thing);
    // He is led to its first part; what else it takes, such as charcoal, he reads at the station.
    const bool isEnough = held.HasAll({work->Consume.front()}, times);
    return isEnough ? std::optional(_stations.GetStationUidWithRecipe(work->Uid)) : std::nullopt;
}

}  // namespace quests

SERVICE(quests::QuestTrackManager)
