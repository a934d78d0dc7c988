#include "engine/scene/Installer.h"

namespace actions {

class AutoAttackManager;
class AutoAttackSettings;

class AutoAttackModeInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<AutoAttackSettings>();
        Bind<AutoAttackManager>().AtStart();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::AutoAttackModeInstaller)
