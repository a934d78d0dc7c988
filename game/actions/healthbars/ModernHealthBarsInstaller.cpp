#include "engine/scene/ComponentType.h"
#include "game/ui/windows/ViewInstallers.h"

namespace actions {

class ModernHealthBarEnemyChecker;
class ModernHealthBarManager;
class ModernHealthBarView;

class ModernHealthBarsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindControllerWindow<ModernHealthBarView>("ModernHealthBar");
        Bind<ModernHealthBarManager>();
        Bind<ModernHealthBarEnemyChecker>().AtStart();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::ModernHealthBarsInstaller)
