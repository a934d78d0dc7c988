#include "engine/scene/Installer.h"

namespace actions {

class FxSpawner;

class FxInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<FxSpawner>().AtStart(); }
};

}  // namespace actions

INSTALLER_OF("Game", actions::FxInstaller)
