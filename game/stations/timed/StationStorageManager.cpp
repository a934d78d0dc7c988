#include "game/stations/timed/StationStorageManager.h"

#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/timed/StationWork.h"

#include <algorithm>

namespace stations {

void StationStorageManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _instance = _stationManager.Current;
}
// A station with a single storage keeps there what it makes, and has no input.
items::IStorage* StationStorageManager::Input() const {
    return _instance->StorageOutput ? _instance->StorageInput : nullptr;
}
items::IStorage* StationStorageManager::Output() const {
    return _instance->StorageOutput ? _instance->StorageOutput : _instance->StorageInput;
}

void StationStorageManager::Listen() {
    if (!_instance || _isOpen) return;
    _isOpen = true;
    _selection.PutFilter(this, [this](const items::PutFilterData& drop) { return MayDrop(drop); });
    _selection.Listen({this, &StationStorageManager::Refresh});
    for (items::IStorage* storage : {Input(), Output()}) {
        if (!storage) continue;
        _selection.Register({storage});
        _panel->ContainerListen(*storage, {&_selection, &items::SelectionManager::OnClick},
                                {this, &StationStorageManager::OnDrag}, _dragItem);
    }
    Begin();
    Refresh();
}
void StationStorageManager::Unlisten() {
    if (!std::exchange(_isOpen, false)) return;
    for (items::IStorage* storage : {Input(), Output()}) {
        if (!storage) continue;
        _panel->ContainerUnlisten(*storage);
        _selection.Unregister({storage});
    }
    _selection.Unlisten({this, &StationStorageManager::Refresh});
    _selection.PutUnfilter(this);
    Extends::Unlisten();
}
void StationStorageManager::Tick() {
    if (!_isOpen || _clock.Real() < _next) return;
    _next = _clock.Real() + 1;
    if (_instance->Manufacture && _instance->Manufacture->Progress) _instance->Work->Refresh();
    EverySecond();
    Refresh();
}
void StationStorageManager::Refresh() {
    for (items::IStorage* storage : {Input(), Output()})
        if (storage) _panel->Refresh(*storage);
}

// --- By hand ---

// Nothing changes places with what lies in a station.
bool StationStorageManager::MayDrop(const items::PutFilterData& drop) const {
    const items::IStorage *from = &drop.ContainerFrom.Storage(), *to = &drop.ContainerTo.Storage();
    if (to == Output() || (from == Output() && !GivesByHand())) return false;
    if (from != Output() && from != Input() && to != Input()) return true;
    const items::Cell& moved = drop.ContainerFrom.Storage().At(drop.IndexFrom);
    if (to == Input() && !Takes(drop.IndexTo, moved)) return false;
    return !drop.Cell.Thing ||
           (drop.Cell.Thing == moved.Thing && drop.Cell.Quantity + moved.Quantity <= moved.Thing->StackSize);
}
void StationStorageManager::OnDrag(int index, items::IStorage& storage) {
    if (_selection.OnDrag(index, storage) && storage.At(index).Thing && &storage == Input())
        OnPut(storage.At(index).Thing->Uid.Uid);
}

void StationStorageManager::Moved(items::IStorage& storage) {
    _selection.Changed(storage);
    Refresh();
}
void StationStorageManager::TakeAll() {
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    for (items::Cell& cell : Output()->Cells())
        if (cell.Thing && !cell.IsBlocked() && inventory.IsEnoughSpace(cell.Thing->Uid, cell.Quantity)) {
            inventory.Put(cell.Thing->Uid, cell.Quantity);
            cell.Reset();
        }
    Moved(*Output());
}
void StationStorageManager::ShowDoubling(const std::string& placement) {
    _advertise.ShowVideo(
        placement, {this, [this] {
                        if (!_instance) return;
                        for (items::Cell& cell : Output()->Cells())
                            if (cell.Thing)
                                if (const int more = std::min(cell.Quantity, cell.Thing->StackSize - cell.Quantity);
                                    more > 0)
                                    cell.Add(more);
                        Output()->Fire();
                        _analytics.Event("station.boost", {{"name", _instance->Name()}});
                    }});
}
bool StationStorageManager::HasMade() const {
    return std::ranges::any_of(Output()->Cells(), [](items::Cell& cell) { return cell.Thing; });
}

}  // namespace stations
