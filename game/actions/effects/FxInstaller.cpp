#include "engine/scene/Installer.h"

namespace actions {

class FxDatabase;
class FxSpawner;

class FxInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<FxDatabase>();
        Bind<FxSpawner>().AtStart();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::FxInstaller)
