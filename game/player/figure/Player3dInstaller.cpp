#include "engine/scene/Installer.h"

namespace player {

class Player3dManager;
class Player3dView;

class Player3dInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<Player3dManager>();
        BindCopy<Player3dView>("Player/Player3dCamera");
    }
};

}  // namespace player

INSTALLER_OF("Game", player::Player3dInstaller)
