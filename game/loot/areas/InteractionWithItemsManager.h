/*
 * Declares the panel for laying down wanted items and the pop-up that lists them, each as a view
 * and its manager. The views only show what they are given and pass on touches; the managers hold
 * the trade, the container and the decisions. The panel's manager opens the pop-up through
 * WindowsController, handing it the list of items.
 */
#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/loot/areas/InteractionManager.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct AddItemGroup;
}
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class ContainersFactory;
class Items;
struct IStorage;
class SelectionManager;
class UIDragContainerDisplay;
class UIDragItem;
class UISimpleCell;
}  // namespace items
namespace ui {
struct OnBack;
class UISimpleButton;
}  // namespace ui

namespace loot {

// A place to put things that somebody wants, and what they are.
class UIInteractionWithItem final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _inventory, _name, _wantItem, _items, _itemsName)
    void Set(items::IStorage& storage, const std::string& name, const std::string& want);
    // Fills the cells that show what is asked for; the container the player fills is set
    // separately, through Set.
    void SetWanted(const std::vector<items::ItemForAdd>& wanted, const items::Items& table,
                   const framework::LocalizationManager& texts);
    void Listen(const items::AbstractDragCell::Touch& click, const items::AbstractDragCell::Touch& drop,
                items::UIDragItem* dragItem);
    void Unlisten() override;
    void Refresh();

private:
    engine::Ref<items::UIDragContainerDisplay> _inventory;
    engine::Ref<engine::Text> _name, _wantItem;
    // Runs parallel to _itemsName: the name at an index belongs to the cell at the same index.
    std::vector<engine::Ref<items::UISimpleCell>> _items;
    std::vector<engine::Ref<engine::Text>> _itemsName;
};

struct InteractionWithItemsNeeds {
    using FromContainer = void;
    // Supplies the current step and object at Attach, and gets the finished trade back.
    InteractionManager& _interactionManager;
    items::SelectionManager& _selection;
    items::ContainersFactory& _containersFactory;
    items::Items& _itemsDb;
    items::UIDragItem* _dragItem;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    app::AddItemGroup& _addItems;
    ui::OnBack& _onBack;
};

// The player lays down what is wanted, piece by piece. Once all of it lies there it is taken; what is too much he gets
// back. Nothing opens it yet.
class InteractionWithItemsManager final
    : public engine::Extends<ui::PanelManager<UIInteractionWithItem>, items::IBackpack>,
      InteractionWithItemsNeeds {
public:
    InteractionWithItemsManager(UIInteractionWithItem* view, InteractionWithItemsNeeds needs)
        : Extends(view), InteractionWithItemsNeeds(needs) {}
    // The same name under which the installer binds the view.
    std::string Uid() const override { return "NpcBackpack"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;

private:
    // Called by the selection when something changes, between Listen and Unlisten.
    void Refresh() { _view->Refresh(); }
    // Tells whether the item was put down; only then is the trade checked.
    bool OnDrag(int index, items::IStorage& storage);
    // Either leaves everything lying there or takes it all at once; there is no part payment.
    void TakeIfEnough();
    // Copied from the step at Attach, so checking, surplus and FinishTrade all use the same
    // quantities.
    InteractionTrade _trade;
    // Empty until Attach has found a step; as long as it is, Listen and Unlisten do nothing.
    engine::Ref<items::IStorage> _storage;
};

// Tells what is still missing.
class NoHaveItemView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _slots, _slotForNames, _onCloseButtons)
    void Set(const std::vector<items::ItemForAdd>& missing, const items::Items& table,
             const framework::LocalizationManager& texts);
    void Listen(const engine::Callback<>& close);
    void Unlisten() override;

private:
    // Goes by index with _slotForNames, as in the panel above.
    std::vector<engine::Ref<items::UISimpleCell>> _slots;
    std::vector<engine::Ref<engine::Text>> _slotForNames;
    // Each of them closes the window; they are hooked up in Listen and let go in Unlisten.
    std::vector<engine::Ref<ui::UISimpleButton>> _onCloseButtons;
};
class NoHaveItemManager final
    : public engine::Extends<ui::WindowManager<NoHaveItemView>, ui::IPopUp, ui::IOpen<std::vector<items::ItemForAdd>>> {
public:
    NoHaveItemManager(NoHaveItemView* view, items::Items& items, framework::LocalizationManager& localization)
        : Extends(view), _items(items), _localization(localization) {}
    // Fills the view with the list handed over by whoever fires the window; nothing of it is kept
    // here.
    void Open(std::vector<items::ItemForAdd> missing) override { _view->Set(missing, _items, _localization); }
    void Listen() override;

private:
    items::Items& _items;
    framework::LocalizationManager& _localization;
};

}  // namespace loot
