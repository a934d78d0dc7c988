#pragma once
#include "game/items/backpack/UIInventoryPanelExtendable.h"

#include <vector>

namespace items {

class ActionWithItemsView;
class ExtendView;

// All that the player carries: pockets, the worn backpack and the extension, and what he can do with a picked thing.
class UIInventoryPanelWithPlayerBackpacks final : public UIInventoryPanelExtendable {
public:
    FIELDS_AFTER(UIInventoryPanelExtendable, _playerBackpack, _extend, _actions)

    void Listen(const AbstractDragCell::Touch& onInventory, const AbstractDragCell::Touch& onInventoryDrag,
                engine::Callback<> onBuy, engine::Callback<> onBuyVideo, engine::Callback<> onExtend,
                UIDragItem* dragItem);
    void Unlisten() override;
    void SetBackpack(IStorage* backpack, IStorage* extend, int sizeExtend);  // what is shown already is only redrawn
    void SetBlink(bool on, int pocket);
    std::vector<AbstractDragCell*> GetCells() const;  // of the pockets, the extension and the backpack
    ActionWithItemsView& Actions() const { return *_actions; }

private:
    static void Show(UIDragContainerDisplay& grid, IStorage* storage, bool withBlocked);
    engine::Ref<UIDragContainerDisplay> _playerBackpack;
    engine::Ref<ExtendView> _extend;
    engine::Ref<ActionWithItemsView> _actions;
};

}  // namespace items
