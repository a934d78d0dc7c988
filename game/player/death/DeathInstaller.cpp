#include "engine/scene/Installer.h"

namespace player {

class BreakItemsAfterRespawn;
class NearDeathStarter;
class RespawnWindowManager;
class WatchBuyForVideoSaver;

class DeathInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<BreakItemsAfterRespawn>();
        Bind<NearDeathStarter>();
        Bind<RespawnWindowManager>();
        Bind<WatchBuyForVideoSaver>();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::DeathInstaller)
