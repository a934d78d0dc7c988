#include "game/quests/daily/ModernDailyQuestsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/framework/time/TimeProviders.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/quests/core/QuestSignals.h"

#include <algorithm>

namespace quests {

bool ModernDailyPullQuestSaveValue::operator==(const ModernDailyPullQuestSaveValue& other) const {
    return std::ranges::equal(AvailableQuests, other.AvailableQuests, {}, &ModernQuest::Uid, &ModernQuest::Uid);
}

ModernDailyQuestsManager::ModernDailyQuestsManager(ModernDailyQuestsManagerNeeds needs, ModernQuestsChange& change)
    : ModernDailyQuestsManagerNeeds(std::move(needs)) {
    change.Listen(this, &ModernDailyQuestsManager::OnChange);
}

// --- The wait ---

std::int64_t ModernDailyQuestsManager::FullWait() const {
    return framework::BaseTimeProvider::GetTicks(std::int64_t{_settings.DailyQuestsData.RenewWaitHours} * 3600);
}
std::int64_t ModernDailyQuestsManager::GetRemainingTime() const {
    return std::min(_set->EndWaitTime - _time.GetTicks(), FullWait());  // the clock may have been set back
}

// --- New ones ---

void ModernDailyQuestsManager::Init(int playerLevel) {
    if (playerLevel < _settings.DailyQuestsData.LevelForInit) return;
    _isInit = true;
    _set->EndWaitTime = std::min(_set->EndWaitTime, _time.GetTicks() + FullWait());
    if (GetRemainingTime() > 0) return;
    if (_set->CurrentQuests.empty()) {
        _set->CurrentQuests = GetNewPartQuests();
        ++_set->Day;
        _set.Save();
    }
    for (const std::string& uid : std::vector(_set->CurrentQuests))
        if (const auto quest = _saver.Get(uid); quest && quest->IsIn(ModernQuestState::PendingStart))
            _quests.ForcedStartQuest(uid, ModernQuestState::PendingChoose);
}

std::vector<std::string> ModernDailyQuestsManager::GetNewPartQuests() {
    std::vector<std::string> drawn;
    auto& pool = _pool->AvailableQuests;
    std::erase_if(pool, [this](const ModernQuest& quest) { return !_table.Get(quest.Uid); });
    for (const ModernQuestType type : _settings.DailyQuestsData.Types) {
        const auto fits = [type](const ModernQuest& quest) {
            return quest.Type == type && quest.Kind == ModernQuestKind::Daily;
        };
        // What he has never done yet, such as beating a clubman, might hold up all others for days.
        const auto isKnown = [&](const ModernQuest& quest) {
            return fits(quest) && std::ranges::all_of(quest.EndConditions, [this](const Condition& step) {
                       return _statistics.GetEntry(step.Event).Total > 0;
                   });
        };
        if (std::ranges::none_of(pool, isKnown)) {
            std::vector<ModernQuest> all;
            std::ranges::copy_if(_table.GetAll(), std::back_inserter(all), [&](const ModernQuest& quest) {
                return fits(quest) && !std::ranges::count(pool, quest.Uid, &ModernQuest::Uid);
            });
            _random.Shuffle(all);
            pool.insert(pool.end(), all.begin(), all.end());
        }
        auto next = std::ranges::find_if(pool, isKnown);
        if (next == pool.end()) next = std::ranges::find_if(pool, fits);
        if (next == pool.end()) continue;
        drawn.push_back(next->Uid);
        pool.erase(next);
    }
    _pool.Save();
    return drawn;
}

// --- All are paid ---

void ModernDailyQuestsManager::OnChange(const std::vector<FullInfoQuest>& quests) {
    const std::vector<std::string> set = _set->CurrentQuests;
    bool hasAny = false;
    for (const FullInfoQuest& quest : quests) {  // a quest that has left the table holds up nothing
        if (!std::ranges::count(set, quest.Uid())) continue;
        if (!quest.IsIn(ModernQuestState::Completed) || !quest.SaveValue->IsTookReward) return;
        hasAny = true;
    }
    if (set.empty() || quests.empty()) return;
    _set->CurrentQuests.clear();
    if (hasAny) _set->EndWaitTime = _time.GetTicks() + FullWait();
    _set.Save();
    for (const std::string& uid : set) _quests.ForcedStopQuest(uid);
}

}  // namespace quests

SERVICE(quests::ModernDailyQuestsManager)
