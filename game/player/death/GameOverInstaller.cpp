#include "engine/scene/Installer.h"

namespace player {

class NearDeathStarter;

class GameOverInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<NearDeathStarter>(); }
};

}  // namespace player

INSTALLER_OF("Game", player::GameOverInstaller)
