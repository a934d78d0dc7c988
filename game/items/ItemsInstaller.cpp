#include "game/items/backpack/BackpackSignals.h"
#include "game/items/consuming/Consume.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/tabs/InventoryTabChange.h"
#include "game/ui/windows/ViewInstallers.h"

namespace loot {
class DropContainerManagerOpened;
class UIDropContainerPanel;
}  // namespace loot

namespace items {

class ActionWithItemsManager;
class AddInventory;
class BackpackManager;
class BagView;
class CarriedIcons;
class ChestManagerExtendable;
class ChestsBackpack;
class Consumator;
class ContainersProxy;
class DragInventoryManagerExtendable;
class EquipHighlightManager;
class InventoryEquipUtil;
class InventoryInfoManagerNEW;
class InventoryInfoManagerNEWTransitions;
class InventoryObserver;
class InventoryStatusManager;
class InventoryTabSwitcherManager;
class MakingRoom;
class PlayerBackpacksManager;
class PutInPlayerManager;
class SectionedBackpackManager;
class SectionedInventoryManager;
class SelectableBackpackGetter;
class SelectionManager;
class TempExtendBackpackManager;
class UIBackpackView;
class UIChestPanelExtendable;
class UIDragItem;
class UIInventoryInfoPanelNEW;
class UIInventoryPanelWithPlayerBackpacks;
class UISectionedBackpackView;
class UiSectionedInventoryPanel;
class VideoOrDublonsBaseWindowView;
class VideoOrDublonsExtendedManager;
class WarehouseExtensionWithSubscription;

class ItemsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::RemoveItem, app::ItemsRefresh, app::AddItemGroup, app::Consume, app::BackpackClose,
                app::InventoryNext, app::PlayerBackpackActivate, app::AddItemMessage, InventoryTabChange,
                app::PutInPlayer, app::PutInBelt>();
        Bind<ActionWithItemsManager>();
        Bind<BackpackManager>().AtStart();
        Bind<SectionedBackpackManager>().AtStart();
        Bind<InventoryInfoManagerNEW>();
        Bind<InventoryInfoManagerNEWTransitions>();
        Bind<InventoryStatusManager>();
        Bind<CarriedIcons>();
        Bind<PutInPlayerManager>();
        Bind<DragInventoryManagerExtendable>();
        Bind<SectionedInventoryManager>();
        Bind<PlayerBackpacksManager>();
        Bind<TempExtendBackpackManager>();
        Bind<EquipHighlightManager>();
        BindWindow<UIBackpackView>("Backpack");
        BindWindow<UISectionedBackpackView>("SectionedBackpack");
        BindWindow<UIInventoryPanelWithPlayerBackpacks>("InventoryExtendable");
        BindWindow<UIInventoryInfoPanelNEW>("Character");
        BindWindow<UiSectionedInventoryPanel>("SectionedInventory");
        BindWindow<BagView>("BagView");
        Bind<VideoOrDublonsExtendedManager>();
        BindWindow<VideoOrDublonsBaseWindowView>("VideoOrDublonsExtendedPopup");
        BindInterfaceWindow<UIDragItem>("Drag_Cell");
        Bind<ChestManagerExtendable>();
        Bind<ChestsBackpack>().AtStart();
        Bind<WarehouseExtensionWithSubscription>();
        BindWindow<UIChestPanelExtendable>("ChestExtendable");
        Bind<Consumator>();
        Bind<InventoryObserver>().AtStart();
        Bind<MakingRoom>();
        Bind<loot::DropContainerManagerOpened>().Unnamed();
        BindWindow<loot::UIDropContainerPanel>("DropContainer");
        Bind<SelectableBackpackGetter>();
        Bind<SelectionManager>();
        Bind<ContainersProxy>();
        Bind<InventoryTabSwitcherManager>();
        Bind<AddInventory>();
        Bind<InventoryEquipUtil>();
    }
};

}  // namespace items

INSTALLER(items::ItemsInstaller)
