#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/creatures/difficulty/IAdaptiveDifficulty.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct Damage;
}
namespace quests {
struct ModernQuestConditionComplete;
}

namespace creatures {

class AdaptiveDifficultyData;
struct AdaptiveDifficultyRankChange;

struct SavedDifficulty {
    int Score = 0;
    void DescribeValue(engine::Fields& fields) { fields.Value(Score); }
    bool operator==(const SavedDifficulty&) const = default;
};

struct AdaptiveDifficultyManagerNeeds {
    using FromContainer = void;
    AdaptiveDifficultySignal& _signal;
    AdaptiveDifficultyRankChange& _rankChange;
    AdaptiveDifficultyData& _data;
    app::Damage& _damage;
    ads::AnalyticsRaft& _analytics;
    quests::ModernQuestConditionComplete& _conditionComplete;
    app::SavedRecord<SavedDifficulty, "adaptive.difficulty.save"> _saved;
};

// Keeps the score of how well the player fights. Whoever fights badly meets weaker enemies.
class AdaptiveDifficultyManager final : public engine::Implements<IAdaptiveDifficulty>, AdaptiveDifficultyManagerNeeds {
public:
    explicit AdaptiveDifficultyManager(AdaptiveDifficultyManagerNeeds needs);
    int Get() const override { return _saved->Score; }
    std::string GetRank() const override;
    const AdaptiveDifficultyRankValue* GetRankValue() const override;
    void ChangeValue(AdaptiveDifficultyTypes type, int value);
};

}  // namespace creatures
