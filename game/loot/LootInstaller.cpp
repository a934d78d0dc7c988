#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace loot {

class CloseDropPopup;
class CloseDropPopupManager;
class DropContainerManager;
class DropLimitDropContainerManager;
class PickablesManager;
class ResourcesManager;

class LootInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::ResourceCollected, app::OpenDropContainer, app::CloseDropContainer, app::AddSpecialItem,
                app::RemoveSpecialItem, app::CollectItems, app::RenewSpawnFloatingItems, app::GetPickable,
                app::DoPickup>();
        Bind<CloseDropPopupManager>();
        Bind<DropLimitDropContainerManager>();
        Bind<DropContainerManager>();
        BindWindow<CloseDropPopup>("CloseDropPopup");
        Bind<PickablesManager>();
        Bind<ResourcesManager>();
    }
};

}  // namespace loot

INSTALLER(loot::LootInstaller)
