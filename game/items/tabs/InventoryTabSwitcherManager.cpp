#include "game/items/tabs/InventoryTabSwitcherManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/SuperStorage.h"
#include "game/items/tabs/AddInventory.h"
#include "game/items/tabs/InventoryTabChange.h"
#include "game/ui/widgets/RedMarkerView.h"

#include <algorithm>

namespace items {

void InventoryTab::Set(bool enabled, bool active) {
    if (auto* image = Get<engine::Image>()) image->SetColor(active ? _activeTabColor : _inactiveTabColor);
    _enabledView->SetActive(enabled);
    _disabledView->SetActive(!enabled);
}
void InventoryTab::SetNotShowQuantity(int quantity) { _redMarker->Set(quantity); }

void InventoryTabSwitcherManager::AttachView(InventoryTabSwitcherView& view) {
    _view = &view;
    for (int i = 0; const auto& tab : view.Tabs()) {
        tab->Listen(engine::Callback<int>(this, &InventoryTabSwitcherManager::OnClick), i);
        tab->ListenEndDrag({this, &InventoryTabSwitcherManager::OnEndDrag}, i++);
    }
    Refresh();
    _tabChange.Fire(_current);
}
void InventoryTabSwitcherManager::DetachView() {
    if (!_view) return;
    for (const auto& tab : _view->Tabs()) tab->Unlisten(), tab->ListenEndDrag({}, 0);
    _view = nullptr;
}
void InventoryTabSwitcherManager::Refresh() {
    if (!_view) return;
    const int tabs = static_cast<int>(_view->Tabs().size());
    for (int i = static_cast<int>(_seen.size()); i < tabs; ++i) _seen.push_back(Count(i));
    for (int i = 0; i < tabs; ++i) {
        const int count = Count(i);
        if (i == _current) _seen[i] = count;
        _view->Tabs()[i]->Set(i <= _pages.CurrentLevel(), i == _current);
        _view->Tabs()[i]->SetNotShowQuantity(std::max(count - _seen[i], 0));
    }
}
void InventoryTabSwitcherManager::OnClick(int tab) {
    if (tab > _pages.CurrentLevel()) return _onClosed();
    _current = tab;
    Refresh();
    _tabChange.Fire(tab);
}
void InventoryTabSwitcherManager::OnEndDrag(int tab) {
    for (IStorage* storage : Storages(tab)) {
        const int free = _selection.FindFree(*storage);
        if (free < 0) continue;
        const bool isHidden = !_selection.IsRegistered(storage->Uid());
        if (isHidden) _selection.Register({storage});
        _selection.OnDrag(free, *storage);
        if (isHidden) _selection.Unregister({storage});
        return Refresh();
    }
}

std::vector<IStorage*> InventoryTabSwitcherManager::Storages(int tab) const {
    if (!tab) return static_cast<SuperStorage&>(_playerBackpacks.GetLargeBackpack().Storage()).Containers();
    const std::vector<IStorage*> pages = _pages.GetEnabledStorages();
    if (tab > static_cast<int>(pages.size())) return {};
    return {pages[tab - 1]};
}
int InventoryTabSwitcherManager::Count(int tab) const {
    int count = 0;
    for (IStorage* storage : Storages(tab))
        for (const Cell& cell : storage->Cells())
            if (cell.Thing && !cell.IsBlocked() && cell.IsAvailable()) count += cell.Quantity;
    return count;
}

}  // namespace items

COMPONENT(items::InventoryTab)
COMPONENT(items::InventoryTabSwitcherView)
SERVICE(items::InventoryTabSwitcherManager)
