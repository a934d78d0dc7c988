#pragma once
#include "engine/container/Container.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <optional>
#include <vector>

namespace ui {
class RedMarkerView;
}

namespace items {

class AddInventory;
class PlayerBackpacksManager;
class SelectionManager;
struct InventoryTabChange;

// Leads to a page of the inventory, and takes what is dropped on it.
class InventoryTab final : public ui::UISimpleButton, public IEndDrag {
public:
    FIELDS_AFTER(ui::UISimpleButton, _inactiveTabColor, _activeTabColor, _enabledView, _disabledView, _redMarker)
    void Set(bool enabled, bool active);
    void SetNotShowQuantity(int quantity);  // how many came since it was last open
    void ListenEndDrag(engine::Callback<int> onDrag, int index) { _onDrag = std::move(onDrag), _indexDrag = index; }
    void EndDrag() override { _onDrag(_indexDrag); }

private:
    engine::Color _inactiveTabColor, _activeTabColor;
    engine::Ref<engine::SceneObject> _enabledView, _disabledView;
    engine::Ref<ui::RedMarkerView> _redMarker;
    engine::Callback<int> _onDrag;
    int _indexDrag = 0;
};

class InventoryTabSwitcherView final : public engine::Component {
public:
    FIELDS(_tabs)
    const std::vector<engine::Ref<InventoryTab>>& Tabs() const { return _tabs; }

private:
    std::vector<engine::Ref<InventoryTab>> _tabs;
};

// The first tab is all that the player carries anyway, the others are the pages beside it. InventoryTabChange tells
// which one is open.
class InventoryTabSwitcherManager final : public engine::Implements<> {
public:
    InventoryTabSwitcherManager(AddInventory& pages, PlayerBackpacksManager& playerBackpacks,
                                SelectionManager& selection, InventoryTabChange& tabChange)
        : _pages(pages), _playerBackpacks(playerBackpacks), _selection(selection), _tabChange(tabChange) {}
    void AttachView(InventoryTabSwitcherView& view);
    void DetachView();
    void Refresh();
    void ListenClosedTab(engine::Callback<> onClosed) { _onClosed = std::move(onClosed); }  // it was pressed

private:
    void OnClick(int tab);
    void OnEndDrag(int tab);
    std::vector<IStorage*> Storages(int tab) const;  // none for a closed one
    int Count(int tab) const;
    AddInventory& _pages;
    PlayerBackpacksManager& _playerBackpacks;
    SelectionManager& _selection;
    InventoryTabChange& _tabChange;
    engine::Ref<InventoryTabSwitcherView> _view;
    engine::Callback<> _onClosed;
    int _current = 0;
    std::vector<int> _seen;  // how much there was when each was open last
};

}  // namespace items
