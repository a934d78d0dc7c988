#include "engine/scene/Installer.h"
#include "game/player/death/DropManCreator.h"

namespace player {

class DropManInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<CreateDropFromPlayer>();
        Bind<DropManCreator>().AtStart();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::DropManInstaller)
