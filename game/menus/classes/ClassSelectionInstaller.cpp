#include "game/menus/classes/ClassSelectionInstaller.h"

namespace menus {

class ClassSelectionManager;
struct ClassSelectionSettings;
class ClassSelectionWindow;

void ClassSelectionInstaller::InstallBindings() {
    Bind<ClassSelectionManager>();
    BindInterfaceWindow<ClassSelectionWindow>("ClassSelectionWindow");
    Bind<ClassSelectionSettings>();
}

}  // namespace menus

INSTALLER(menus::ClassSelectionInstaller)
