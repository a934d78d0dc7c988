#include "engine/scene/Installer.h"

namespace player {

class DropManCreator;

class DropManInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<DropManCreator>(); }
};

}  // namespace player

INSTALLER_OF("Game", player::DropManInstaller)
