/*
 * Declares a panel with one grid of cells and the means to offer more of them. The grid and the
 * static Refresh are protected, so that a derived panel can reach the cells and redraw its own
 * grids alike; the buttons and the price stay private to this class.
 */
#pragma once
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/windows/Panels.h"

namespace ui {
class UISimpleButton;
}

namespace items {

class UIDragContainerDisplay;

// A grid of cells, and what a few more of them cost.
class UIInventoryPanelExtendable : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _inventory, _buyCells, _buyVideo, _cost, _line)

    void SetInventory(IStorage& storage);
    void Listen(const AbstractDragCell::Touch& onInventory, const AbstractDragCell::Touch& onInventoryDrag,
                engine::Callback<> onBuy, engine::Callback<> onBuyVideo, UIDragItem* dragItem);
    // An override must call this one too, or the grid and the buy buttons stay connected.
    void Unlisten() override;
    void Refresh();
    void SetButtonVisible(bool buy, bool videoBuy);
    void SetCost(int cost);

protected:
    static void Refresh(UIDragContainerDisplay& grid);
    engine::Ref<UIDragContainerDisplay> _inventory;

private:
    engine::Ref<ui::UISimpleButton> _buyCells, _buyVideo;
    engine::Ref<engine::Text> _cost;
    engine::Ref<engine::SceneObject> _line;  // around both buttons
};

}  // namespace items
