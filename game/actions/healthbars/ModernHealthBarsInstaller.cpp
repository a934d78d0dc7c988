#include "engine/scene/ComponentType.h"
#include "game/app/installers/ViewInstallers.h"

namespace actions {

class ModernHealthBarEnemyChecker;
class ModernHealthBarManager;
class ModernHealthBarView;

class ModernHealthBarsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindControllerWindow<ModernHealthBarView>("ModernHealthBar");
        Bind<ModernHealthBarManager>();
        Bind<ModernHealthBarEnemyChecker>().AtStart();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::ModernHealthBarsInstaller)
