#include "game/quests/core/ModernQuestSaver.h"

#include "engine/container/Service.h"
#include "game/app/save/Snapshot.h"
#include "game/framework/storage/IDataService.h"
#include "game/quests/core/ModernQuestsDb.h"

#include <algorithm>
#include <map>

namespace quests {
namespace {

// What a record keeps of a step.
Condition Copy(const Condition& step) {
    return {.Event = step.Event,
            .Count = step.Count,
            .AnalyticsKey = step.AnalyticsKey,
            .Type = step.Type,
            .Track = step.Track,
            .TrackLocation = step.TrackLocation,
            .Objects = step.Objects};
}
std::vector<Condition> Copy(const std::vector<Condition>& steps) {
    std::vector<Condition> copies;
    for (const Condition& step : steps) copies.push_back(Copy(step));
    return copies;
}

// The row's steps; the n-th one with an event keeps what the player has done for the n-th such step before.
std::vector<Condition> Renewed(const ModernQuest& row, const ModernQuestSaveValue& record) {
    std::vector<Condition> steps = Copy(row.EndConditions);
    if (record.State == ModernQuestState::PendingStart) return steps;
    std::multimap<std::string, int> left;  // in their order
    for (const Condition& step : record.Remaining) left.emplace(step.Event, step.Count);
    const bool isOpen = record.State == ModernQuestState::Run || record.State == ModernQuestState::PendingChoose;
    for (Condition& step : steps) {
        if (!isOpen)
            step.Count = 0;
        else if (const auto known = left.lower_bound(step.Event); known != left.end() && known->first == step.Event) {
            step.Count = std::min(step.Count, known->second);
            left.erase(known);
        }
    }
    return steps;
}

}  // namespace

// --- The table has changed since ---

std::vector<FullInfoQuest> QuestsChangerAfterLoad::Merge(const std::vector<ModernQuestSaveValue>& saved) const {
    std::vector<FullInfoQuest> quests;
    for (const ModernQuestSaveValue& record : saved)
        if (ModernQuest* row = _table.Get(record.Uid)) {
            auto kept = std::make_shared<ModernQuestSaveValue>(record);
            kept->Remaining = Renewed(*row, record);
            quests.push_back({std::move(kept), row});
        }
    AddNewValuesInList(quests);
    return quests;
}
void QuestsChangerAfterLoad::AddNewValuesInList(std::vector<FullInfoQuest>& quests) const {
    for (ModernQuest& row : _table.GetAll())
        if (!std::ranges::count(quests, &row, &FullInfoQuest::DbValue))
            quests.push_back({std::make_shared<ModernQuestSaveValue>(
                                  ModernQuestSaveValue{.Uid = row.Uid, .Remaining = Copy(row.EndConditions)}),
                              &row});
}

// --- What is kept ---

ModernQuestSaver::ModernQuestSaver(framework::IDataService& store, QuestsChangerAfterLoad& changer,
                                   app::Snapshot& snapshot)
    : _store(store), _changer(changer) {
    snapshot.Listen(this, &ModernQuestSaver::OnSnapshot);
}
void ModernQuestSaver::OnSnapshot() {
    if (!std::exchange(_hasChanged, false)) return;
    std::vector<ModernQuestSaveValue> records;
    for (const FullInfoQuest& quest : _quests) records.push_back(*quest.SaveValue);
    _store.SetList(SAVE_KEY, records);
}

void ModernQuestSaver::Load() {
    _quests =
        _changer.Merge(_store.GetList<ModernQuestSaveValue>(SAVE_KEY).value_or(std::vector<ModernQuestSaveValue>()));
}
void ModernQuestSaver::Save() {
    _hasChanged = true;
    _store.Save();
}
void ModernQuestSaver::Clear() {
    _quests.clear();
    _changer.AddNewValuesInList(_quests);
    Save();
}

std::optional<FullInfoQuest> ModernQuestSaver::Get(const std::string& uid) const {
    const auto quest = std::ranges::find(_quests, uid, &FullInfoQuest::Uid);
    return quest == _quests.end() ? std::nullopt : std::optional(*quest);
}
void ModernQuestSaver::Renew(const std::string& uid) {
    std::erase_if(_quests, [&](const FullInfoQuest& quest) { return quest.Uid() == uid; });
    _changer.AddNewValuesInList(_quests);
    Save();
}
void ModernQuestSaver::UpdateAllConditionsFromDb() {
    if (_quests.empty()) Load();  // which takes their steps from the table
    Save();
}

}  // namespace quests

SERVICE(quests::QuestsChangerAfterLoad)
SERVICE(quests::ModernQuestSaver)
