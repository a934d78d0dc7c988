#pragma once
// What else follows from a quest's way: keys for chains and talks, analytics, news, sounds.

#include "engine/container/Container.h"
#include "game/quests/core/ModernQuest.h"

#include <map>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct StatisticsAdd;
}
namespace framework {
class LocalizationManager;
}
namespace menus {
struct RateUsShow;
}
namespace ui {
struct AlertsWithOwnDataShow;
}
namespace world {
class AudioPlayer;
}

namespace quests {

struct ModernQuestComplete;
struct ModernQuestConditionComplete;
struct ModernQuestStart;

// Tells the statistics "start.quest.Landing", "Landing.finish.1", "Landing.start.2", "end.quest.Landing". Each step
// that ends reports all that ended before it once more.
class QuestStatistics final : public engine::Implements<> {
public:
    QuestStatistics(app::StatisticsAdd& statisticsAdd, menus::RateUsShow& rateUsShow, ModernQuestStart& start,
                    ModernQuestConditionComplete& conditionComplete, ModernQuestComplete& complete);

private:
    void TellSteps(const FullInfoQuest& quest);
    app::StatisticsAdd& _statisticsAdd;
    menus::RateUsShow& _rateUsShow;
};

class QuestAnalytics final : public engine::Implements<> {
public:
    QuestAnalytics(ads::AnalyticsRaft& analytics, ModernQuestStart& start,
                   ModernQuestConditionComplete& conditionComplete, ModernQuestComplete& complete);
};

// "I'll see to it", he has said, and the card on the HUD may tell of another quest: says which one is in his journal now.
class AcceptedQuestNews final : public engine::Implements<> {
public:
    AcceptedQuestNews(ModernQuestStart& start, ui::AlertsWithOwnDataShow& alertsShow,
                      framework::LocalizationManager& localization);
};

enum class EQuestSoundPriority { EndQuest, StartQuest };

// Quests that begin or end have a sound. Of several within a few frames, only the most important is heard.
class ModernQuestsSoundSystem final : public engine::Implements<engine::ITickable> {
public:
    ModernQuestsSoundSystem(ModernQuestStart& start, ModernQuestComplete& complete, world::AudioPlayer& audioPlayer);
    void Tick() override;

private:
    static constexpr int frameBuffer = 5;
    engine::Ref<world::AudioPlayer> _audioPlayer;
    std::map<EQuestSoundPriority, const char*> _sounds;
    int _frames = frameBuffer;
};

}  // namespace quests
