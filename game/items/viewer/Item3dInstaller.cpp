#include "game/items/viewer/Item3dInstaller.h"

#include "engine/scene/ComponentType.h"

namespace items {

class Item3dController;
class Items3dData;
class Items3dPanel;
class Items3dPanelManager;
class Items3dView;

void Item3dInstaller::InstallBindings() {
    Bind<Item3dController>().Order(-10);
    BindCopy<Items3dView>("Stages/Showcase");
    Bind<Items3dData>();
    Bind<Items3dPanelManager>();
    BindInterfaceWindow<Items3dPanel>("Items3dPanel");
}

}  // namespace items

INSTALLER(items::Item3dInstaller)
