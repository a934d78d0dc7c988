#include "game/ui/windows/ViewInstallers.h"

namespace quests {

class ChangerRightHandAfterGetItem;
class UIHudQuestPanel;
class UINewHudQuestPanel;
class UIQuestsView;

class QuestsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ChangerRightHandAfterGetItem>();
        BindWindow<UIHudQuestPanel>("QuestButton");
        BindWindow<UINewHudQuestPanel>("NewQuestButton");
        BindWindow<UIQuestsView>("Quests");
    }
};

}  // namespace quests

INSTALLER(quests::QuestsInstaller)
