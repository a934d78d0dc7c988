#include "engine/scene/Installer.h"
#include "game/creatures/difficulty/AdaptiveDifficultyRankChange.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"

namespace creatures {

class AdaptiveDifficultyCollectorBotDeath;
class AdaptiveDifficultyData;
class AdaptiveDifficultyManager;
class EnemyModelsService;

class AdaptiveDifficultyInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<AdaptiveDifficultySignal, AdaptiveDifficultyRankChange, PlayerUseWeapon>();
        Bind<AdaptiveDifficultyData>();
        Bind<AdaptiveDifficultyManager>().AtStart();
        Bind<AdaptiveDifficultyCollectorBotDeath>().AtStart();
        Bind<EnemyModelsService>();
    }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::AdaptiveDifficultyInstaller)
