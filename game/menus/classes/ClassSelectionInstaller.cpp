#include "game/menus/classes/ClassSelectionInstaller.h"

namespace menus {

class ClassSelectionManager;
class ClassSelectionWindow;

void ClassSelectionInstaller::InstallBindings() {
    Bind<ClassSelectionManager>();
    BindInterfaceWindow<ClassSelectionWindow>("ClassSelectionWindow");
}

}  // namespace menus

INSTALLER(menus::ClassSelectionInstaller)
