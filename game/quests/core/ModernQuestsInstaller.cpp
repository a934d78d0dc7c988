#include "engine/scene/Installer.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/tracking/TrackSignals.h"

namespace quests {

class AcceptedQuestNews;
class CheckAndAddFreeResources;
class CheckItemsConditionChecker;
class CheckStatisticsConditionChecker;
class ConditionCheckerUtil;
class EventsSourceForQuests;
class FinderForTutorialComponents;
class InteractionObjectsExtend;
class ModernQuestManager;
class ModernQuestProxyFire;
class ModernQuestRewardService;
class ModernQuestSaver;
class ModernQuestsDb;
class ModernQuestsSoundSystem;
class QuestAnalytics;
class QuestGivePrizeManager;
class QuestStatistics;
class QuestTrackManager;
class QuestsChangerAfterLoad;
class QuestsChecker;
class ShowMultipleQuestPoints;
class ShowQuestPoint;
class SourceDataAboutSortFromExtraSettings;
class StatisticsConditionChecker;
class TutorialExeManager;

class ModernQuestsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        BindQuests();
        BindConditions();
        BindListeners();
        BindPointers();
    }

private:
    void BindQuests() {
        Declare<ModernQuestsChange, ModernQuestStart, ModernQuestConditionComplete, ModernQuestComplete,
                ModernQuestGivePrize, ModernQuestEndAndRewarded, ModernQuestRun>();
        Bind<QuestsChecker>().AtStart();
        Bind<ModernQuestsDb>();
        Bind<ModernQuestSaver>();
        Bind<QuestsChangerAfterLoad>();
        Bind<ModernQuestManager>().AtStart();
        Bind<ModernQuestProxyFire>();
        Bind<ModernQuestRewardService>();
        Bind<SourceDataAboutSortFromExtraSettings>();
        Bind<CheckAndAddFreeResources>();
    }
    void BindConditions() {
        Bind<EventsSourceForQuests>();
        Bind<ConditionCheckerUtil>();
        Bind<StatisticsConditionChecker>().AtStart();
        Bind<CheckStatisticsConditionChecker>().AtStart();
        Bind<CheckItemsConditionChecker>().AtStart();
    }
    void BindListeners() {
        Bind<TutorialExeManager>().AtStart();
        Bind<FinderForTutorialComponents>();
        Bind<QuestGivePrizeManager>().AtStart();
        Bind<QuestStatistics>().AtStart();
        Bind<QuestAnalytics>().AtStart();
        Bind<AcceptedQuestNews>().AtStart();
        Bind<ModernQuestsSoundSystem>();
    }
    void BindPointers() {
        Declare<QuestTrackSignal, LocationTrackSignal>();
        Bind<QuestTrackManager>().AtStart();
        Bind<ShowQuestPoint>();
        Bind<ShowMultipleQuestPoints>();
        Bind<InteractionObjectsExtend>().AtStart();
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::ModernQuestsInstaller)
