#include "engine/scene/Installer.h"

namespace player {

class Player3dManager;
class Player3dView;
class PlayerForDialogController;
class PlayerForDialogView;

class Player3dInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<Player3dManager>();
        BindCopy<Player3dView>("Player/Player3dCamera");
        Bind<PlayerForDialogController>();
        BindCopy<PlayerForDialogView>("Player/PlayerForDialog");
    }
};

}  // namespace player

INSTALLER_OF("Game", player::Player3dInstaller)
