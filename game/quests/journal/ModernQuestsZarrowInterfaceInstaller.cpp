#include "game/app/installers/ViewInstallers.h"

namespace quests {

class QuestDescriptionWindowManager;
class QuestDescriptionWindowView;
class QuestRewardWindowManager;
class QuestRewardWindowView;

class ModernQuestsZarrowInterfaceInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<QuestRewardWindowManager>();
        BindControllerWindow<QuestRewardWindowView>("QuestRewardWindow");
        Bind<QuestDescriptionWindowManager>();
        BindWindow<QuestDescriptionWindowView>("QuestDescriptionWindow");
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::ModernQuestsZarrowInterfaceInstaller)
