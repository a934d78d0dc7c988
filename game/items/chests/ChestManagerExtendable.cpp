/*
 * Runs the window in which a player moves things between the inventory and a chest and buys more
 * cells for the chest. Attach picks the chest, brings its storage to full size and fills the view;
 * Listen then connects selection and buttons, and Unlisten undoes that. Moves are reported to the
 * selection manager, which has Refresh as a listener. The open cells of a chest are the bought
 * ones plus those of the warehouse extension, while the levels on sale count the bought ones
 * alone.
 */
#include "game/items/chests/ChestManagerExtendable.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/DragInventoryManagerExtendable.h"
#include "game/items/backpack/ExtendView.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/chests/WarehouseExtensionWithSubscription.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

#include <cstdlib>

namespace items {

// --- The view ---

void UIChestPanelExtendable::ListenChest(engine::Callback<> onPutAll, engine::Callback<> onGetAll,
                                         engine::Callback<> onMore) {
    _putAllInChest->Listen(std::move(onPutAll));
    _getAllFromChest->Listen(std::move(onGetAll));
    _plus->Listen(std::move(onMore));
}
void UIChestPanelExtendable::Unlisten() {
    UIInventoryPanelExtendable::Unlisten();
    _putAllInChest->Unlisten(), _getAllFromChest->Unlisten();
    _plus->Unlisten();
}
void UIChestPanelExtendable::SetName(const std::string& name) { _name->SetText(engine::Upper(name)); }
void UIChestPanelExtendable::ShowPlus(bool show, int position) { _plus->ShowExtendButton(show, position); }
void UIChestPanelExtendable::RefreshButtons(bool get, bool put) {
    _getAllFromChest->Set(get), _putAllInChest->Set(put);
}
void UIChestPanelExtendable::ShowInventoryFull() {
    if (_inventoryFullHint) _inventoryFullHint->Show();
}
void UIChestPanelExtendable::ShowChestFull() {
    if (_chestFullHint) _chestFullHint->Show();
}

// --- Its manager ---

ChestManagerExtendable::ChestManagerExtendable(UIChestPanelExtendable* view, ChestManagerExtendableNeeds needs)
    : Extends(view),
      ChestManagerExtendableNeeds(needs),
      _videoOrDublons(_windows.Window<VideoOrDublonsExtendedManager, VideoOrDublonsExtendedValue>()) {}

void ChestManagerExtendable::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    // Comes before Current is read, so that the chest it opens is the one used here.
    _stationManager.OpenPrevChest();
    _chest = _stationManager.Current;
    _storage = _chest ? _chest->StorageInput : nullptr;
    if (!_storage) return;
    _model = _settings.GetModel(_chest->Name());
    _warehouseExtension.OnOpen(*_storage);
    // The view gets the storage after this, at its full length, closed cells included.
    GrowToModel();
    _view->SetInventory(*_storage);
    _view->SetName(_localization.Get(_chest->Name(), "Name"));
    _statisticsAdd.Fire("player.open.Chest", 1);
}
// A chest has all cells that it can ever have; those nobody has bought are closed.
void ChestManagerExtendable::GrowToModel() {
    if (!_model || _model->Levels.empty()) return;
    const int before = _storage->Length();
    // The last level counts bought cells, so those of the extension are added. A last level of 40
    // with 10 added makes 50; a storage of 30 is resized to that, and BlockTo gets the old 30.
    const int most = _model->Levels.back().Size + _warehouseExtension.GetAddedAmount(*_storage);
    // A storage that is long enough keeps its blocking as it is, so a later visit doesn't close
    // cells that were bought.
    if (before >= most) return;
    _containersFactory.ResizeStorage(_storage->Uid(), most);
    _storage->BlockTo(before);
}

void ChestManagerExtendable::Listen() {
    // The flag is set last in the test, so a call without a view or storage doesn't count as
    // listening, and a second call changes nothing.
    if (!_view || !_storage || std::exchange(_isListen, true)) return;
    _selectionManager.Register({_storage.Get()});
    _selectionManager.Listen({this, &ChestManagerExtendable::Refresh});
    _view->Listen({&_selectionManager, &SelectionManager::OnClick}, {&_selectionManager, &SelectionManager::OnDrag}, {},
                  {this, &ChestManagerExtendable::OnBuyVideo}, _dragItem);
    _view->ListenChest({this, &ChestManagerExtendable::OnPut}, {this, &ChestManagerExtendable::OnGet},
                       {this, &ChestManagerExtendable::OnBuyVideo});
    RefreshNext();
    Refresh();
}
void ChestManagerExtendable::Unlisten() {
    // Ends a repeated call here, so the statistics get one close for each time of listening.
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &ChestManagerExtendable::Refresh});
    if (_storage) _selectionManager.Unregister({_storage.Get()});
    Extends::Unlisten();
    _statisticsAdd.Fire("close.chest", 1);
}
void ChestManagerExtendable::Refresh() {
    if (!_storage) return;
    _view->Refresh();
    // Each button depends on whether the side it takes from holds anything.
    _view->RefreshButtons(PlayerBackpacksManager::GetQuantity(_storage.Get()) > 0,
                          PlayerBackpacksManager::GetQuantity(&_inventory.Inventory()) > 0);
}

void ChestManagerExtendable::OnGet() {
    // False means that not everything was taken, though a part may have moved. The statistics
    // below count the tap either way.
    if (!TransferBetweenStorages(*_storage, _inventory.Inventory())) {
        _view->ShowInventoryFull();
        if (_timeOfferStates.HasOrHadOffer("FirstBag"))
            _backpacksOfferNeed.Fire(true);
        else
            _statisticsAdd.Fire("open.Bag.offer", 1);
    }
    _statisticsAdd.Fire("chest.takeall", 1);
}
void ChestManagerExtendable::OnPut() {
    if (!TransferBetweenStorages(_inventory.Inventory(), *_storage)) _view->ShowChestFull();
    _statisticsAdd.Fire("chest.puttAll", 1);
    if (quests::QuestsChecker::IsQuestRun("FindVillage")) _onBack.Fire();
}
bool ChestManagerExtendable::TransferBetweenStorages(IStorage& from, IStorage& to) {
    const int before = from.Pieces();
    const bool all = _containersFactory.Cell(to).TakeAllFrom(from);
    // A partial move counts as well: 10 pieces before and 4 after give true here, even if the
    // transfer as a whole returns false.
    _selectionManager.AllMoved(to, from.Pieces() < before);
    return all;
}

// --- More cells ---

int ChestManagerExtendable::BoughtCells() const {
    // With 35 open cells, 10 of them from the extension, 25 are bought.
    return _storage->CountUnblocked() - _warehouseExtension.GetAddedAmount(*_storage);
}
void ChestManagerExtendable::RefreshNext() {
    // Null without a model or when Next finds no further level; the plus is then not shown and the
    // cost stays untouched.
    const StorageModel::Level* next = _model ? _model->Next(BoughtCells()) : nullptr;
    _view->SetButtonVisible(false, next != nullptr);
    _view->ShowPlus(next != nullptr, _storage->CountUnblocked());
    if (next) _view->SetCost(next->Cost);
}
void ChestManagerExtendable::OnBuyVideo() {
    // Looked up anew at the tap, since the next level depends on how many cells are bought by
    // then.
    const StorageModel::Level* next = _storage && _model ? _model->Next(BoughtCells()) : nullptr;
    if (!next) return;
    // Turns a number of bought cells into one of open cells: a next size of 30 with 35 open and 25
    // bought gives 30 + 35 - 25 = 40, the extension's 10 included.
    const int size = next->Size + _storage->CountUnblocked() - BoughtCells();
    _videoOrDublons.Fire({.WatchKey = engine::Format("chest_extension.{0}.{1}", _chest->Uid, size),
                          .MaxWatchVideo = next->VideoCount(),
                          .CostHard = std::abs(next->Cost),
                          .OnBuy = {this,
                                    [this, storage = _storage, size] {
                                        // The purchase may end later, with the panel closed or
                                        // another chest attached. The captured reference ties it
                                        // to the chest it was made for, and nothing happens if
                                        // that storage is gone.
                                        if (!storage) return;
                                        storage->UnBlockTo(size);
                                        _selectionManager.Changed(*storage);
                                        // A panel that no longer listens is left alone; the next
                                        // Listen draws the new state.
                                        if (_isListen) RefreshNext(), Refresh();
                                    }},
                          .Analytics = "chest_extension"});
}

}  // namespace items

COMPONENT(items::UIChestPanelExtendable)
SERVICE(items::ChestManagerExtendable)
