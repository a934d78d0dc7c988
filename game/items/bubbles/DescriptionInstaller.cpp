/*
 * Registers the parts of the description bubbles with the container: the two signals, the bubble's
 * window and the services behind it. DescriptionManager is bound AtStart, as it works by
 * listening, which begins in its constructor.
 */
#include "game/items/bubbles/BaseObjectDescription.h"
#include "game/ui/windows/ViewInstallers.h"

namespace items {

class DescriptionManager;
class ItemFindDescription;
class ItemFindDescriptionManager;
class WhereMade;

class DescriptionInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<DescriptionClick>();
        Declare<DescriptionHide>();
        BindInterfaceWindow<ItemFindDescription>("ItemFindDescription");
        Bind<WhereMade>();
        Bind<ItemFindDescriptionManager>();
        Bind<DescriptionManager>().AtStart();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::DescriptionInstaller)
