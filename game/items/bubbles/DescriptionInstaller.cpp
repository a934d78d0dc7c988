#include "game/app/installers/ViewInstallers.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"

namespace items {

class ItemFindDescription;
class ItemFindDescriptionManager;

class DescriptionInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<DescriptionClick>();
        Declare<DescriptionHide>();
        BindInterfaceWindow<ItemFindDescription>("ItemFindDescription");
        Bind<ItemFindDescriptionManager>().AtStart();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::DescriptionInstaller)
