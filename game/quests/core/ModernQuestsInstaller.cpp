#include "engine/scene/Installer.h"
#include "game/quests/core/QuestSignals.h"

namespace quests {

class ModernQuestsDb;
class ModernQuestSaver;
class QuestsChangerAfterLoad;
class QuestsChecker;

class ModernQuestsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<ModernQuestsChange, ModernQuestStart, ModernQuestConditionComplete, ModernQuestComplete,
                ModernQuestGivePrize, ModernQuestEndAndRewarded, ModernQuestRun>();
        Bind<QuestsChecker>().AtStart();
        Bind<ModernQuestsDb>();
        Bind<ModernQuestSaver>();
        Bind<QuestsChangerAfterLoad>();
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::ModernQuestsInstaller)
