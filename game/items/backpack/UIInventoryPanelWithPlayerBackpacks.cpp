/*
 * Adds the worn backpack and its extension to the pockets that the base panel shows. Listen and
 * Unlisten run the base version first and then do the same for the two further grids, so one pair
 * of touch handlers serves all three. SetBackpack chooses which storages these grids show and
 * whether the extend button appears.
 */
#include "game/items/backpack/UIInventoryPanelWithPlayerBackpacks.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/actions/ActionWithItemsView.h"
#include "game/items/backpack/ExtendView.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

void UIInventoryPanelWithPlayerBackpacks::Listen(const AbstractDragCell::Touch& onInventory,
                                                 const AbstractDragCell::Touch& onInventoryDrag,
                                                 engine::Callback<> onBuy, engine::Callback<> onBuyVideo,
                                                 engine::Callback<> onExtend, UIDragItem* dragItem) {
    UIInventoryPanelExtendable::Listen(onInventory, onInventoryDrag, std::move(onBuy), std::move(onBuyVideo), dragItem);
    // The container inside the extension gets its touches here; the extension's own Listen below
    // receives only the callback for extending.
    for (UIDragContainerDisplay* grid : {_playerBackpack.Get(), &_extend->Container()})
        grid->Listen(onInventory, onInventoryDrag, dragItem);
    _extend->Listen(std::move(onExtend));
}
void UIInventoryPanelWithPlayerBackpacks::Unlisten() {
    UIInventoryPanelExtendable::Unlisten();
    _playerBackpack->Unlisten();
    _extend->Unlisten();
}

void UIInventoryPanelWithPlayerBackpacks::SetBackpack(IStorage* backpack, IStorage* extend, int sizeExtend) {
    _playerBackpack->Object().SetActive(backpack != nullptr);
    Show(*_playerBackpack, backpack, false);
    Show(_extend->Container(), extend, true);
    _extend->Show(backpack);
    // With a length of 20 and a sizeExtend of 10 the button shows; with a length of 10 it doesn't,
    // as 10 < 10 is false. Without an extension the length isn't read at all.
    _extend->ShowExtendButton(extend && sizeExtend < extend->Length(), sizeExtend);
}
void UIInventoryPanelWithPlayerBackpacks::Show(UIDragContainerDisplay& grid, IStorage* storage, bool withBlocked) {
    // Without a storage the grid keeps the one it had, so hiding it is up to the caller.
    if (!storage) return;
    // Storages are compared by address, so another storage with the same contents still sets the
    // grid up anew.
    if (grid.Storage() != storage) grid.Initialize(*storage, withBlocked);
    Refresh(grid);
}

void UIInventoryPanelWithPlayerBackpacks::SetBlink(bool on, int pocket) {
    // The pocket must be a valid index of an existing cell, as neither is checked; only the lack
    // of a UIDragItemCell is allowed for.
    if (auto* cell = _inventory->Cells()[pocket]->Get<UIDragItemCell>()) cell->SetBlink(on);
}
std::vector<AbstractDragCell*> UIInventoryPanelWithPlayerBackpacks::GetCells() const {
    std::vector<AbstractDragCell*> all;
    for (const UIDragContainerDisplay* grid : {_inventory.Get(), &_extend->Container(), _playerBackpack.Get()})
        for (const auto& each : grid->Cells())
            if (each) all.push_back(each.Get());
    return all;
}

}  // namespace items

COMPONENT(items::UIInventoryPanelWithPlayerBackpacks)
