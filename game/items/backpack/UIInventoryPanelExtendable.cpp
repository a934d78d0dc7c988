/*
 * Shows a storage in a grid of cells, with optional buttons and a price for buying more cells.
 * SetInventory ties the grid to its storage, Listen and Unlisten connect and disconnect the
 * touches, and Refresh redraws the cells and renames their touch targets. The grid must be there,
 * while the buttons, the price and the line are checked and may be missing.
 */
#include "game/items/backpack/UIInventoryPanelExtendable.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/table/Item.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

void UIInventoryPanelExtendable::SetInventory(IStorage& storage) { _inventory->Initialize(storage, true); }
void UIInventoryPanelExtendable::Listen(const AbstractDragCell::Touch& onInventory,
                                        const AbstractDragCell::Touch& onInventoryDrag, engine::Callback<> onBuy,
                                        engine::Callback<> onBuyVideo, UIDragItem* dragItem) {
    _inventory->Listen(onInventory, onInventoryDrag, dragItem);
    if (_buyCells) _buyCells->Listen(std::move(onBuy));
    if (_buyVideo) _buyVideo->Listen(std::move(onBuyVideo));
}
void UIInventoryPanelExtendable::Unlisten() {
    _inventory->Unlisten();
    if (_buyCells) _buyCells->Unlisten();
    if (_buyVideo) _buyVideo->Unlisten();
}
void UIInventoryPanelExtendable::Refresh() { Refresh(*_inventory); }
// Static and given its grid, so a derived panel can redraw further grids by the same rule.
void UIInventoryPanelExtendable::Refresh(UIDragContainerDisplay& grid) {
    grid.Refresh();
    for (int i = 0; const auto& each : grid.Cells()) {  // so a guide's hand finds a thing by its uid
        const Item* item = each ? each->Item() : nullptr;
        // A cell with a thing of uid Sword becomes Backpack_Sword, while an empty third cell
        // becomes 2, its index from zero.
        if (auto* target = each ? each->Get<ui::InteractableComponent>() : nullptr)
            target->SetComponentUid(item ? "Backpack_" + item->Uid.Uid : engine::ToText(i));
        // Counts missing cells too, so that a number stays the cell's position in the grid.
        ++i;
    }
}

void UIInventoryPanelExtendable::SetButtonVisible(bool buy, bool videoBuy) {
    if (_buyCells) _buyCells->Object().SetActive(buy);
    if (_buyVideo) _buyVideo->Object().SetActive(videoBuy);
    // The line stays as long as one of the buttons does: false and true keep it, only false and
    // false hide it.
    if (_line) _line->SetActive(buy || videoBuy);
}
void UIInventoryPanelExtendable::SetCost(int cost) {
    if (_cost) _cost->SetText(engine::ToText(cost));
}

}  // namespace items

COMPONENT(items::UIInventoryPanelExtendable)
