#include "game/creatures/difficulty/AdaptiveDifficultyManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/creatures/difficulty/AdaptiveDifficultyData.h"
#include "game/creatures/difficulty/AdaptiveDifficultyRankChange.h"
#include "game/player/health/DamageSignals.h"
#include "game/quests/core/QuestSignals.h"

#include <algorithm>
#include <cstdint>

namespace creatures {

AdaptiveDifficultyManager::AdaptiveDifficultyManager(AdaptiveDifficultyManagerNeeds needs)
    : AdaptiveDifficultyManagerNeeds(needs) {
    _signal.Listen(this, [this](AdaptiveDifficultyTypes type) { ChangeValue(type, _data.Get(type)); });
    _damage.Listen(this, [this](bool, const std::string&, int amount) {
        if (amount >= 0) ChangeValue(AdaptiveDifficultyTypes::PlayerReceiveDamage, -amount);
    });
    _conditionComplete.Listen(this, [this](const quests::FullInfoQuest& quest, int step) {
        _analytics.SendAdaptiveDifficultyRank(quest, step, GetRank(), Get());
    });
}

std::string AdaptiveDifficultyManager::GetRank() const { return _data.GetRankName(Get()); }
const AdaptiveDifficultyRankValue* AdaptiveDifficultyManager::GetRankValue() const { return _data.GetRankValue(Get()); }

// Doesn't save by itself, for it comes with every hit: the score is written with whatever is saved next.
void AdaptiveDifficultyManager::ChangeValue(AdaptiveDifficultyTypes type, int value) {
    const std::string rank = GetRank();
    _saved->Score =
        static_cast<int>(std::clamp<std::int64_t>(std::int64_t{_saved->Score} + value, _data.MinValue, _data.MaxValue));
    _analytics.SendAdaptiveDifficultyAction(type, value);
    if (GetRank() != rank) _rankChange.Fire();
}

}  // namespace creatures

SERVICE(creatures::AdaptiveDifficultyManager)
