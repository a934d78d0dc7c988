#include "engine/scene/Installer.h"
#include "game/chains/engine/ChainSignals.h"

namespace chains {

class ChainPointManager;
class PlayerFightChecker;

class ChainsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<PlayerFightChecker>();
        Declare<ChainStepEnded, TriggerChain, ChainPointsInitialized>();
        Bind<ChainPointManager>();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::ChainsInstaller)
