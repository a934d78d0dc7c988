#include "engine/scene/Installer.h"

namespace player {

class Player3dManager;

class Player3dInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<Player3dManager>(); }
};

}  // namespace player

INSTALLER_OF("Game", player::Player3dInstaller)
