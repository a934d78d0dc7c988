#include "game/items/descriptions/NewDescriptionsSignal.h"
#include "game/items/descriptions/NewDescriptionsStarter.h"
#include "game/ui/windows/ViewInstallers.h"

namespace items {

class EncyclopediaWindowManager;
class EncyclopediaWindowView;
class GlobalMapDrop;
class ItemDescriptionWindow;
class ItemDescriptionWindowManager;
class ItemHandler;
class ItemHandler2;
class ItemHandler3;
class ItemHandler4;

class NewDescriptionsInstaller final : public ui::BaseMonoInstaller {
protected:
    void InstallManagers() override {
        Bind<NewDescriptionsStarter>().AtStart();
        Bind<ItemHandler>().As<IDescriptionHandler>();
        Bind<ItemHandler2>().As<IDescriptionHandler>();
        Bind<ItemHandler3>().As<IDescriptionHandler>();
        Bind<ItemHandler4>().As<IDescriptionHandler>();
    }
    void InstallWindows() override {
        Bind<ItemDescriptionWindowManager>();
        BindInterfaceWindow<ItemDescriptionWindow>("ItemDescriptionWindow");
        Bind<EncyclopediaWindowManager>();
        BindInterfaceWindow<EncyclopediaWindowView>("EncyclopediaWindow");
    }
    void InstallSignals() override { Declare<NewDescriptionsSignal>(); }
    void InstallOthers() override { Bind<GlobalMapDrop>(); }
};

}  // namespace items

INSTALLER_OF("Game", items::NewDescriptionsInstaller)
