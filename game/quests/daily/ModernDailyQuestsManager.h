#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/quests/daily/IModernDailyQuests.h"
#include "game/quests/daily/ModernDailyQuestData.h"

namespace app {
class StatisticsManager;
struct ExtraSettings;
}  // namespace app
namespace engine {
class Random;
}
namespace framework {
class DateTimeProvider;
}

namespace quests {

class ModernQuestsDb;
struct IModernQuestManager;
struct IModernQuestSaver;
struct ModernQuestsChange;

struct ModernDailyQuestSaveValue {
    std::vector<std::string> CurrentQuests;
    int Day = 0;  // how many times there were new ones
    std::int64_t EndWaitTime = 0;
    FIELDS(CurrentQuests, Day, EndWaitTime)
    bool operator==(const ModernDailyQuestSaveValue&) const = default;
};
// The pool from which new daily quests are drawn: all others of its type come before one comes again.
struct ModernDailyPullQuestSaveValue {
    std::vector<ModernQuest> AvailableQuests;
    FIELDS(AvailableQuests)
    bool operator==(const ModernDailyPullQuestSaveValue& other) const;
};

struct ModernDailyQuestsManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<ModernDailyQuestSaveValue, "modern.daily.quests.save"> _set;
    app::SavedRecord<ModernDailyPullQuestSaveValue, "modern.daily.pullquests.save"> _pool;
    ModernQuestsDb& _table;
    IModernQuestManager& _quests;
    IModernQuestSaver& _saver;
    app::ExtraSettings& _settings;
    app::StatisticsManager& _statistics;
    framework::DateTimeProvider& _time;
    engine::Random& _random;
};

class ModernDailyQuestsManager final : public engine::Implements<IModernDailyQuests>, ModernDailyQuestsManagerNeeds {
public:
    ModernDailyQuestsManager(ModernDailyQuestsManagerNeeds needs, ModernQuestsChange& change);
    void Init(int playerLevel) override;
    std::int64_t GetRemainingTime() const override;
    bool IsInit() const override { return _isInit; }

private:
    std::vector<std::string> GetNewPartQuests();
    void OnChange(const std::vector<FullInfoQuest>& quests);
    std::int64_t FullWait() const;
    bool _isInit = false;
};

}  // namespace quests
