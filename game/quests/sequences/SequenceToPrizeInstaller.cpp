#include "engine/scene/Installer.h"

namespace quests {

class ModernQuestsIncrementerSequenceToPrize;
class SequenceToPrizeManager;
class SequenceToPrizeSaver;
class SequenceToPrizeSequenceToPrizeLinkFromExtraSettings;
class ZarrowPrizeSequenceManager;

class SequenceToPrizeInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<SequenceToPrizeSaver>();
        Bind<SequenceToPrizeManager>().AtStart();
        Bind<ZarrowPrizeSequenceManager>();
        Bind<SequenceToPrizeSequenceToPrizeLinkFromExtraSettings>();
        Bind<ModernQuestsIncrementerSequenceToPrize>();
    }
};

}  // namespace quests

INSTALLER_OF("Game", quests::SequenceToPrizeInstaller)
