#include "game/items/viewer/Item3dInstaller.h"

#include "engine/scene/ComponentType.h"

namespace items {

class Items3dPanel;
class Items3dPanelManager;

void Item3dInstaller::InstallBindings() {
    Bind<Items3dPanelManager>();
    BindInterfaceWindow<Items3dPanel>("Items3dPanel");
}

}  // namespace items

INSTALLER(items::Item3dInstaller)
