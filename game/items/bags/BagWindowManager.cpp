/*
 * Shows the contents of a selected bag and moves things between it and the large backpack. Open
 * selects the bag and asks the backpack window for this panel; Attach then fetches the storage and
 * fills in the header, and Listen connects the buttons, the cells and the selection. The storage
 * taken in Attach is shared by Listen, Refresh and Unlisten, so Attach has to come first. Close
 * fires the uid of the panel remembered by Open.
 */
#include "game/items/bags/BagWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/selection/SelectionManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace items {

void BagView::Listen(engine::Callback<> onClose, engine::Callback<> onTake, engine::Callback<> onPut) {
    _closeButton->Listen(std::move(onClose));
    _takeAllButton->Listen(std::move(onTake));
    _putAllButton->Listen(std::move(onPut));
}
void BagView::ContainerListen(const AbstractDragCell::Touch& onClick, const AbstractDragCell::Touch& onDrag,
                              UIDragItem* dragItem) {
    _container->Listen(onClick, onDrag, dragItem);
}
void BagView::Unlisten() {
    _closeButton->Unlisten(), _takeAllButton->Unlisten(), _putAllButton->Unlisten(), _container->Unlisten();
}
void BagView::ShowInventoryFull() { _inventoryFull->Show(); }
void BagView::SetBag(IStorage& storage) { _container->Initialize(storage, true); }
void BagView::SetBagHeader(const std::string& name, const std::string& description, int rarity,
                           const std::string& icon) {
    _name->SetText(name);
    _description->SetText(description);
    // The rarity label is optional, unlike the two texts above.
    if (_rarity) _rarity->Set(rarity, true);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void BagView::Refresh(bool takeAll, bool putAll) {
    _takeAllButton->Set(takeAll), _putAllButton->Set(putAll);
    _container->Refresh();
}

// The signal is made from _windows, which is ready by then because base classes are constructed
// before members.
BagWindowManager::BagWindowManager(BagView* view, BagWindowManagerNeeds needs)
    : Extends(view), BagWindowManagerNeeds(needs), _backpack(_windows.Window<BackpackManager, std::string>()) {}

void BagWindowManager::Open(Cell& bag) {
    // Selecting comes before the lookup, since GetCurrentStorage works from the selected bag, as
    // Attach does later.
    _bagsManager.Select(bag);
    if (!_bagsManager.GetCurrentStorage()) return;
    // If a bag is opened while this panel is current, the older uid is kept; otherwise Close would
    // lead back to Bag itself.
    if (*BackpackManager::CurrentPanel != Uid()) _prevPanel = *BackpackManager::CurrentPanel;
    _backpack.Fire(Uid());
}
void BagWindowManager::OnRemoved(const IStorage& bag) {
    // Only the address is compared, so other bags can go without closing this panel.
    if (_isListen && _storage.Get() == &bag) Close();
}
// Nothing is remembered until Open has found another panel current, hence the fallback.
void BagWindowManager::Close() { _backpack.Fire(_prevPanel.empty() ? "InventoryInfoNEW" : _prevPanel); }

void BagWindowManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _storage = _bagsManager.GetCurrentStorage();
    // Without a storage there is no bag to describe, and Listen gives up for the same reason.
    if (!_storage) return;
    _view->SetBag(*_storage);
    const Item& bag = *_bagsManager.Current().Bag;
    _view->SetBagHeader(_localization.Get(bag.Uid.Uid, "Name"), _localization.Get(bag.Uid.Uid, "Description"),
                        _bagsManager.GetCurrentRarity(), bag.Icon);
}
void BagWindowManager::Listen() {
    // The flag is set last in this chain: a missing view or storage leaves it false, so a later
    // call can still succeed. A second call finds it true and connects nothing twice.
    if (!_view || !_storage || std::exchange(_isListen, true)) return;
    IStorage& carried = _playerBackpacks.GetLargeBackpack().Storage();
    // Tells the selection whether anything moved, which is not the same as the result. If 4 of 10
    // pieces move, 6 < 10 reports a move, yet the transfer returns false because something stayed
    // behind.
    auto transfer = [this](IStorage& from, IStorage& to) {
        const int before = from.Pieces();
        const bool all = _bagsManager.TransferBetweenContainers(from, to);
        _selectionManager.AllMoved(to, from.Pieces() < before);
        return all;
    };
    _view->Listen({this, &BagWindowManager::Close},
                  {this,
                   [=, this, &carried] {
                       // The hint appears also after a partial move; putting into the bag ignores
                       // the result and shows none.
                       if (!transfer(*_storage, carried)) _view->ShowInventoryFull();
                   }},
                  {this, [=, this, &carried] { transfer(carried, *_storage); }});
    _view->ContainerListen({&_selectionManager, &SelectionManager::OnClick},
                           {&_selectionManager, &SelectionManager::OnDrag}, _dragItem);
    _selectionManager.Register({_storage.Get()});
    _selectionManager.Listen({this, &BagWindowManager::Refresh});
    Refresh();
}
void BagWindowManager::Unlisten() {
    // Makes a repeated call harmless, and one without a Listen before it.
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &BagWindowManager::Refresh});
    // This must happen while _storage is still the one registered in Listen, so Unlisten has to
    // run before Attach takes another bag.
    if (_storage) _selectionManager.Unregister({_storage.Get()});
    Extends::Unlisten();
}
void BagWindowManager::Refresh() {
    // Each button follows the side it would empty: with things in the bag and none in the
    // backpack, taking is on and putting is off.
    _view->Refresh(PlayerBackpacksManager::GetQuantity(_storage.Get()) > 0,
                   PlayerBackpacksManager::GetQuantity(&_playerBackpacks.GetLargeBackpack().Storage()) > 0);
}

}  // namespace items

COMPONENT(items::BagView)
SERVICE(items::BagWindowManager)
