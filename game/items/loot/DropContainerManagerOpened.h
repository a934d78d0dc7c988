#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/selection/ISelectableBackpack.h"

namespace app {
struct AddItemGroup;
struct RemoveDropContainer;
struct StatisticsAdd;
}  // namespace app
namespace craft {
struct IWorldRecipes;
}
namespace creatures {
struct NoiseHappened;
}
namespace framework {
class LocalizationManager;
}
namespace loot {
class Container;
class DropContainerManager;
class DropLimitDropContainerManager;
}  // namespace loot
namespace player {
class DropManCreator;
class MainWindows;
}  // namespace player
namespace stations {
class InventoryFullHint;
}
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace items {

class EquipmentSlots;
class Items;
class PlayerBackpacksManager;
class SelectionManager;
class Storage;
class UIDragContainerDisplay;
struct ItemsForAdd;
struct PutFilterData;

class UIDropContainerPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _header, _inventory, _onTakeAll, _bank, _inventoryFull)
    void Set(IStorage& storage);
    void SetParameters(const std::string& header);
    void Listen(engine::Callback<> onTakeAll, const AbstractDragCell::Touch& onInventory,
                const AbstractDragCell::Touch& onInventoryDrag, UIDragItem* dragItem);
    void Unlisten() override;
    void Refresh();
    void ShowShopButton(engine::Callback<> onBank);  // none: there is no button
    void ShowInventoryFull();

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<UIDragContainerDisplay> _inventory;
    engine::Ref<ui::UISimpleButton> _onTakeAll, _bank;
    engine::Ref<stations::InventoryFullHint> _inventoryFull;
};

struct DropContainerManagerOpenedNeeds {
    using FromContainer = void;
    UIDragItem* _dragItem;
    loot::DropContainerManager& _dropContainerManager;
    loot::DropLimitDropContainerManager& _dropLimit;
    SelectionManager& _selectionManager;
    EquipmentSlots& _equipmentSlots;
    PlayerBackpacksManager& _playerBackpacks;
    Items& _items;
    craft::IWorldRecipes* _worldRecipes;
    player::DropManCreator& _dropManCreator;
    player::MainWindows& _mainWindows;
    framework::LocalizationManager& _localization;
    ui::OnBack& _onBack;
    app::AddItemGroup& _addItemGroup;
    app::RemoveDropContainer& _removeDropContainer;
    app::StatisticsAdd& _statisticsAdd;
    creatures::NoiseHappened& _noiseHappened;
};

// What was found in a container of the land, beside the backpack.
class DropContainerManagerOpened final
    : public engine::Extends<ui::PanelManager<UIDropContainerPanel>, IBackpack, ISelectableBackpack>,
      DropContainerManagerOpenedNeeds {
public:
    DropContainerManagerOpened(UIDropContainerPanel* view, DropContainerManagerOpenedNeeds needs);
    std::string Uid() const override { return "DropContainer"; }
    bool IsGone() const override;
    std::string Placement() const override;
    std::string StorageUid() const override;
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;
    void Unlisten() override;

private:
    void RemoveOpenedRecipes();
    void OnPut(const PutFilterData& drop);
    void OnTakeAll();
    void NoSpace(const ItemsForAdd& placed);
    bool IsEmpty() const;
    void Refresh();
    engine::Ref<loot::Container> _current;
    std::shared_ptr<Storage> _found;  // what lies in it; still shown, though nothing is moved, when the place has gone
    bool _isListen = false;
};

}  // namespace items
