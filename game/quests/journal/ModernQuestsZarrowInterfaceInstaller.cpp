#include "game/ui/windows/ViewInstallers.h"

namespace quests {

class ConditionQuestHintManager;
class ConditionQuestHintView;
class DailyQuestInitializer;
class ModernDailyQuestsManager;
class ModernQuestsZarrowJournalManager;
class ModernQuestsZarrowJournalPanel;
class QuestDescriptionWindowManager;
class QuestDescriptionWindowView;
class QuestRewardWindowManager;
class QuestRewardWindowView;
class QuestsCounter;
class ShowQuest;
class ZarrowQuestPanelManager;
class ZarrowQuestPanelView;

class ModernQuestsZarrowInterfaceInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ModernQuestsZarrowJournalManager>();
        BindWindow<ModernQuestsZarrowJournalPanel>("ModernQuestsJournal");
        Bind<ZarrowQuestPanelManager>();
        BindWindow<ZarrowQuestPanelView>("ZarrowQuestPanel");
        Bind<ConditionQuestHintManager>().AtStart();
        BindControllerWindow<ConditionQuestHintView>("ConditionQuestHintView");
        Bind<QuestRewardWindowManager>();
        BindControllerWindow<QuestRewardWindowView>("QuestRewardWindow");
        Bind<QuestDescriptionWindowManager>();
        BindWindow<QuestDescriptionWindowView>("QuestDescriptionWindow");
        Bind<ShowQuest>();
        Bind<QuestsCounter>().AtStart();
        Bind<ModernDailyQuestsManager>().AtStart();
        Bind<DailyQuestInitializer>().AtStart();
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::ModernQuestsZarrowInterfaceInstaller)
