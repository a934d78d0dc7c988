/*
 * Runs the panel where the player fills a lock, pays for the rest and opens it. Attach picks the
 * table row from LockUid and lays out the lock's storage; Listen then ties that storage to the
 * selection, whose events come back through MayPut, OnPut and Refresh. The open button leads
 * through OnOpen to OnFill and Complete, with OfferTheRest and a payment in between when the
 * player's own things fall short. _data and _storage live from Attach to Detach, so Unlisten has
 * to come before Detach.
 */
#include "game/loot/locks/LongUnlockManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/SectionedInventoryManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/locks/LongUnlockNotEnoughResManager.h"
#include "game/offers/missing/ThingsInDublons.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"

#include <algorithm>

namespace loot {

using items::Cell;

LongUnlockManager::LongUnlockManager(ModernLongUnlockPanel* view, LongUnlockManagerNeeds needs)
    : Extends(view),
      LongUnlockManagerNeeds(needs),
      _notEnough(_windows.Window<LongUnlockNotEnoughResManager, LongUnlockNotEnoughResValue>()) {}

// --- It opens and closes ---

void LongUnlockManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    // The row is named by what stands before the first dot: "gate.2" reads row "gate", and a uid
    // without a dot is used whole. Storage and statistics keep the full LockUid, so two locks of
    // one kind share a row but not their contents.
    _data = _table.Get(LockUid->substr(0, LockUid->find('.')));
    // Without a row the panel stays idle: Listen and Refresh return on a null _data too.
    if (!_data) return;
    PrepareStorage();
    _view->Set(*_storage, _data->Picture, engine::Upper(_localization.Get(_data->Keys.Header)),
               _localization.Get(_data->Keys.Description), Products());
    _statisticsAdd.Fire("Open.LongUnlock", 1);
    _analytics.OpenLongUnlock(*LockUid);
}
// Icons of what can be made behind the lock, if that closes a building where a station works.
std::vector<std::string> LongUnlockManager::Products() const {
    // Here the full LockUid is the key, dot and all. A lock that closes no building, or one of
    // another type, gives an empty list.
    const worldmap::BaseBuildingValue* building = _buildings.GetWithoutError(*LockUid);
    const bool isStation = building && building->Type == worldmap::BaseBuildingType::Station;
    const stations::Station* station = isStation ? _stations.Find(building->AddParameter) : nullptr;
    std::vector<std::string> icons;
    // Recipes without a result are passed over, because front() must not be called on an empty
    // list. Where there are several results the first gives the icon.
    if (station)
        for (const stations::StationRecipe& each : station->Recipes)
            if (!each.Result.empty()) icons.push_back(_items.Get(each.Result.front().Thing)->Icon);
    return icons;
}
void LongUnlockManager::Detach() {
    Extends::Detach();
    _data = nullptr, _storage = nullptr;
}
void LongUnlockManager::Listen() {
    // The order matters: with no row the exchange isn't reached, _isListen stays false, and
    // Unlisten then has nothing to undo or report.
    if (!_data || std::exchange(_isListen, true)) return;
    _selection.RegisterLongUnlock({_storage.Get()});
    _selection.Listen({this, &LongUnlockManager::Refresh});
    _selection.PutFilter(this, [this](const items::PutFilterData& drop) { return MayPut(drop); });
    _selection.OnPut().Listen(this, &LongUnlockManager::OnPut);
    _view->Listen({this, &LongUnlockManager::OnOpen}, {this, &LongUnlockManager::OnFill},
                  {&_selection, &items::SelectionManager::OnClick}, {&_selection, &items::SelectionManager::OnDrag},
                  _dragItem);
    _screenStateChange.Fire(actions::ScreenState::Backpack);
    _selection.Deselect();
    Refresh();
}
void LongUnlockManager::Unlisten() {
    // A second call, or one without a Listen before it, stops here, so "close." is counted once
    // for each time the panel listened.
    if (!std::exchange(_isListen, false)) return;
    _selection.Unlisten({this, &LongUnlockManager::Refresh});
    _selection.PutUnfilter(this);
    _selection.OnPut().Unlisten(this);
    _selection.Deselect();
    // Needs the same storage that Listen registered, which Detach sets to null.
    _selection.Unregister({_storage.Get()});
    Extends::Unlisten();
    _statisticsAdd.Fire("close." + *LockUid, 1);
    _analytics.CloseLongUnlock(*LockUid);
}
std::vector<items::EItemStorageSource> LongUnlockManager::Sources() const {
    using enum items::EItemStorageSource;
    return {PocketsAndBackpack, Bags, Chests, Warehouse};
}
std::function<bool(const Cell&)> LongUnlockManager::GetFilter() const {
    // The needs are copied into the filter, so it stays usable after Detach. Without a row the
    // list is empty and the filter lets nothing through.
    return [needs = _data ? _data->Items : std::vector<LongUnlockData::Item>()](const Cell& cell) {
        return cell.Thing && engine::FindBy(needs, &LongUnlockData::Item::Uid, cell.Thing->Uid.Uid);
    };
}

// --- What lies in it: a cell for each thing that it takes, also while there is none of that ---

// What a changed table no longer asks for goes to the mail.
void LongUnlockManager::PrepareStorage() {
    const int length = static_cast<int>(_data->Items.size());
    items::IStorage& storage = _factory.Container(*LockUid, length);
    // The contents are copied out first, because the cells are then resized, reset and laid anew
    // in the order of the table.
    std::vector<items::ItemForAdd> held;
    for (const Cell& cell : storage.Cells())
        if (cell.Thing && cell.Quantity > 0) held.push_back(items::ItemForAdd::Of(cell));
    storage.Resize(length);
    for (int i = 0; i < length; ++i) {
        const LongUnlockData::Item& need = _data->Items[static_cast<std::size_t>(i)];
        Cell& cell = storage.At(i);
        cell.Reset();
        // StackSize holds the amount the lock asks for; Missing and OnFill work out the gap from
        // it.
        cell.StackSize = need.Quantity;
        items::ItemForAdd* known = engine::FindBy(held, &items::ItemForAdd::Uid, need.Uid);
        // With 7 held and 5 asked for, 5 go back into the cell and 2 stay in held for the mail.
        // With 3 held, 3 go back and nothing is left over.
        const int count = known ? std::min(known->Quantity, need.Quantity) : 0;
        if (known) known->Quantity -= count;
        // Only the CellContent part is assigned, so the StackSize set above stays. Thing is set
        // even at a count of 0, which is how an empty cell still tells what it wants.
        static_cast<items::CellContent&>(cell) = {.Thing = _items.Get(need.Uid), .Quantity = count};
    }
    for (const items::ItemForAdd& each : held)
        if (each.Quantity > 0) _mail.PutMessage(shop::MailMessage::Of(each, "LongUnlock." + *LockUid));
    _storage = &storage;
}
std::vector<items::Ingredient> LongUnlockManager::Missing() const {
    std::vector<items::Ingredient> missing;
    // A cell with 3 of 5 gives an Amount of 2. A cell without a Thing is skipped, so it must be
    // given its Thing again before this can count it.
    for (const Cell& cell : _storage->Cells())
        if (cell.Thing && cell.Quantity < cell.StackSize)
            missing.push_back({.Thing = cell.Thing->Uid, .Item = cell.Thing, .Amount = cell.StackSize - cell.Quantity});
    return missing;
}
std::vector<std::string> LongUnlockManager::GetNeededItems() const {
    std::vector<std::string> needed;
    // Before Attach, after Detach or without a row there is no storage, and the list is empty.
    if (_storage)
        for (const items::Ingredient& each : Missing()) needed.push_back(each.Thing.Uid);
    return needed;
}

void LongUnlockManager::Refresh() {
    if (!_data) return;
    // Has to run before Missing, or an emptied cell would be passed over and the lock could look
    // full. Cell i belongs to Items[i] because PrepareStorage laid them out that way.
    for (int i = 0; i < _storage->Length(); ++i)  // what was taken out again left its cell empty
        if (Cell& cell = _storage->At(i); !cell.Thing)
            cell.Thing = _items.Get(_data->Items[static_cast<std::size_t>(i)].Uid), cell.Quantity = 0;
    const std::vector<items::Ingredient> missing = Missing();
    // One missing thing that the player owns is enough, even if it doesn't close the whole gap.
    const bool canFill = std::ranges::any_of(
        missing, [this](const items::Ingredient& each) { return _inventory.Contains(each.Thing.Uid); });
    _view->Refresh(missing.empty(), canFill, engine::Upper(_localization.Get(_data->Keys.Button)));
    if (!missing.empty()) return;
    // Refresh runs many times over a full lock; _doneKey keeps "AllIn." to one count until another
    // lock is seen full.
    if (_doneKey != *LockUid) _statisticsAdd.Fire("AllIn." + *LockUid, 1);
    _doneKey = *LockUid;
}

// --- It is filled ---

// Into the lock goes what it asks for. What comes out of it goes into pockets and backpack, and nothing else comes in
// for it.
bool LongUnlockManager::MayPut(const items::PutFilterData& drop) const {
    items::IStorage *from = &drop.ContainerFrom.Storage(), *to = &drop.ContainerTo.Storage();
    const Cell& carried = from->At(drop.IndexFrom);
    // Compares the thing in the cell dropped on with the one being carried; an empty cell is never
    // the same.
    const bool isSame = drop.Cell.Thing && drop.Cell.Thing == carried.Thing;
    // Moves within the lock are refused, as each cell there belongs to one kind of thing.
    if (to == _storage.Get()) return from != to && isSame;
    // A lock cell can show a Thing with a Quantity of 0, and there is nothing in it to carry.
    // Dropping on a different thing is refused as well, since an exchange would bring that thing
    // into the lock.
    if (from == _storage.Get() && (carried.Quantity < 1 || (drop.Cell.Thing && !isSame))) return false;
    // Moves that don't touch the lock end here too, so while the panel listens a chest, say, takes
    // nothing in unless its uid fits.
    return to->Uid() == "Extend" || engine::Contains(engine::Lower(to->Uid()), "backpack");
}
void LongUnlockManager::OnPut(const items::PutFilterData& drop) {
    // The signal tells of puts between other storages as well; those aren't counted.
    if (&drop.ContainerTo.Storage() != _storage.Get()) return;
    const Cell& put = drop.ContainerFrom.Storage().At(drop.IndexFrom);
    _statisticsAdd.Fire("put_in." + *LockUid, 1);
    _analytics.PutItemToLongUnlock(*LockUid, put.Thing->Uid.Uid, drop.Count);
}
void LongUnlockManager::OnFill() {
    for (Cell& cell : _storage->Cells()) {
        // Asks for no more than the gap: a cell with 3 of 5 asks for 2, and if 1 comes back it
        // stands at 4 and stays missing.
        const int taken = cell.Thing ? _inventory.Take(cell.Thing->Uid.Uid, cell.StackSize - cell.Quantity) : 0;
        if (taken < 1) continue;
        cell.Quantity += taken;
        _analytics.PutItemToLongUnlock(*LockUid, cell.Thing->Uid.Uid, taken);
        _view->GetWorld().Get<ui::InterfaceSounds>().Play("PutIn");  // once, however many kinds
    }
    // The cells were changed directly and not by a drag, so the selection has to be told, and the
    // item signal follows.
    _selection.Changed(*_storage);
    _selection.Refresh();
    _itemsRefresh.Fire();
}

// --- It is full, or the rest is paid for ---

// He pays only for what he doesn't have. If he would rather not, he keeps that.
void LongUnlockManager::OnOpen() {
    std::vector<items::Ingredient> missing = Missing();
    // Turns what the lock lacks into what the player lacks: 5 missing with 3 owned leaves 2, while
    // 2 missing with 9 owned gives -7 and is dropped below.
    for (items::Ingredient& each : missing) each.Amount -= _inventory.Count(each.Thing.Uid);
    std::erase_if(missing, [](const items::Ingredient& each) { return each.Amount < 1; });
    // Nothing has been taken from the player at this point, so turning the offer down costs him
    // nothing.
    if (!missing.empty()) return OfferTheRest(missing);
    OnFill();
    Complete();
}

void LongUnlockManager::OfferTheRest(const std::vector<items::Ingredient>& missing) {
    // The price is worked out once, so what the offer shows and what Pay is given are the same
    // number.
    const int cost = _prices.GetCostOfDifference(missing);
    _notEnough.Fire({.OnDublons = {this,
                                   [this, cost, lock = *LockUid] {
                                       _prices.Pay(cost,
                                                   {this,
                                                    [this, lock] {
                                                        _onBack.Fire();  // the offer
                                                        // OnFill and Complete work on the current _storage
                                                        // and LockUid, so they may run only while the lock
                                                        // that was paid for is still the one attached.
                                                        if (!_data || lock != *LockUid) return;
                                                        // Takes the player's own share. The paid part is not
                                                        // put into the cells; Complete doesn't check that
                                                        // they are full.
                                                        OnFill();
                                                        Complete();
                                                    }},
                                                   "LongUnlock_" + _data->Uid,
                                                   {this, [] {}});  // with his new dublons he is back at the offer
                                   }},
                     .Icon = _data->Picture,
                     .DublonsCost = cost,
                     .Ingredients = missing});
}
// All in one frame: what was in it is used up, and what it closed is mended.
void LongUnlockManager::Complete() {
    // The full LockUid goes into the key, so "gate.2" gives "repair.gate.2" and other locks of
    // that kind stay shut.
    const std::string key = REPAIR + *LockUid;
    _storage->Clear(true);
    _analytics.CompleteLongUnlock(*LockUid);
    _statisticsAdd.Fire(key, 1);
    // The same key goes to the statistics signal and to the saved game data, the two places where
    // ChangeEnableOnStatistic looks for its trigger.
    _gameData.Add(key);
    // Comes last, since going back can close the panel, and Detach lets go of the storage used
    // above.
    _onBack.Fire();
}

}  // namespace loot

SERVICE(loot::LongUnlockManager)
