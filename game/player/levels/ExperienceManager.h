#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsManager;
class AnalyticsRaft;
}  // namespace ads
namespace app {
class PlayerManager;
struct AddExperience;
struct AddQuantityExperience;
struct PlayerJson;
struct StatisticsAdd;
}  // namespace app
namespace framework {
struct OnLanguageChanged;
}

namespace player {

class ExpData;
class LevelUpManager;
class UIHudStatusBar;
enum class ExpType;

struct ExperienceManagerNeeds {
    using FromContainer = void;
    UIHudStatusBar& _view;
    app::AddExperience& _addExperience;
    app::AddQuantityExperience& _addQuantityExperience;
    ExpData& _expData;
    app::PlayerManager& _playerManager;
    ads::AnalyticsManager& _analytics;
    ads::AnalyticsRaft& _analyticsRaft;
    app::StatisticsAdd& _statisticsAdd;
    LevelUpManager& _levelUpManager;
    framework::OnLanguageChanged& _onLanguageChanged;
};

// The one place that gives experience and raises the level. Levels are told as players count them, from 1 on.
class ExperienceManager final : public engine::Implements<engine::IInitializable>, ExperienceManagerNeeds {
public:
    explicit ExperienceManager(ExperienceManagerNeeds needs);
    void Initialize() override;

    int PlayerLevel() const;
    bool IsAtTop() const;                         // there is no higher level
    void SetPlayerLevel(int level);               // bought; never down
    float ExperienceForLevel() const;             // that ends this level
    int CurrentExperience() const;                // within it
    int GetAmountExperience(ExpType type) const;  // that one such event gives now
    int NeedExpForGetLevel(int level) const;

    void AddExperience(ExpType type);
    void AddQuantityExperience(int amount);

private:
    app::PlayerJson& Player() const;
    int LastStoredLevel() const;
    void Show(int amount);
    void AddExp(int amount);
    void SetCurrentExperience(int amount);
    void UpLevel();
    void ShowProgress();
    float _rest = 0;  // of a point
};

}  // namespace player
