#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/selection/ISelectableBackpack.h"

namespace actions {
struct NoiseHappened;
}
namespace app {
struct AddItemGroup;
struct AddItemMessage;
struct RemoveDropContainer;
struct StatisticsAdd;
}  // namespace app
namespace craft {
struct IWorldRecipes;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class EquipmentSlots;
class InventoryFullHint;
class Items;
class PlayerBackpacksManager;
class SelectionManager;
class Storage;
class UIDragContainerDisplay;
struct ItemsForAdd;
struct PutFilterData;
}  // namespace items
namespace player {
class DropManCreator;
class MainWindows;
}  // namespace player
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace loot {

class Container;
class DropContainerManager;
class DropLimitDropContainerManager;

class UIDropContainerPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _header, _inventory, _onTakeAll, _bank, _inventoryFull)
    void Set(items::IStorage& storage);
    void SetParameters(const std::string& header);
    void Listen(engine::Callback<> onTakeAll, const items::AbstractDragCell::Touch& onInventory,
                const items::AbstractDragCell::Touch& onInventoryDrag, items::UIDragItem* dragItem);
    void Unlisten() override;
    void Refresh();
    void ShowShopButton(engine::Callback<> onBank);  // none: there is no button
    void ShowInventoryFull();

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<items::UIDragContainerDisplay> _inventory;
    engine::Ref<ui::UISimpleButton> _onTakeAll, _bank;
    engine::Ref<items::InventoryFullHint> _inventoryFull;
};

struct DropContainerManagerOpenedNeeds {
    using FromContainer = void;
    items::UIDragItem* _dragItem;
    DropContainerManager& _dropContainerManager;
    DropLimitDropContainerManager& _dropLimit;
    items::SelectionManager& _selectionManager;
    items::EquipmentSlots& _equipmentSlots;
    items::PlayerBackpacksManager& _playerBackpacks;
    items::Items& _items;
    craft::IWorldRecipes* _worldRecipes;
    player::DropManCreator& _dropManCreator;
    player::MainWindows& _mainWindows;
    framework::LocalizationManager& _localization;
    ui::OnBack& _onBack;
    app::AddItemGroup& _addItemGroup;
    app::AddItemMessage& _addItemMessage;
    app::RemoveDropContainer& _removeDropContainer;
    app::StatisticsAdd& _statisticsAdd;
    actions::NoiseHappened& _noiseHappened;
};

// What was found in a container of the land, beside the backpack.
class DropContainerManagerOpened final
    : public engine::Extends<ui::PanelManager<UIDropContainerPanel>, items::IBackpack, items::ISelectableBackpack>,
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
    void OnPut(const items::PutFilterData& drop);
    void OnTakeAll();
    void NoSpace(const items::ItemsForAdd& placed);
    bool IsEmpty() const;
    void Refresh();
    engine::Ref<Container> _current;
    // What lies in it: still shown, though nothing can be moved, when the place has gone.
    std::shared_ptr<items::Storage> _found;
    double _openedAt = 0;  // real time
    bool _isListen = false;
};

}  // namespace loot
