#include "game/items/selection/SelectionManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"

namespace items {

SelectionManager::SelectionManager(SelectionManagerNeeds needs) : SelectionManagerNeeds(std::move(needs)) {
    _itemCrafted.Listen(this, &SelectionManager::Refresh);
    _putInBelt.Listen(this, &SelectionManager::OnPutInBelt);
}
SelectionManager::~SelectionManager() = default;

// --- Who shows what ---

void SelectionManager::Register(const Storages& storages) {
    for (IStorage* each : storages) _containers.push_back(_factory.Cell(*each));
}
void SelectionManager::RegisterLongUnlock(const Storages& storages) {
    for (IStorage* each : storages) _containers.push_back(_factory.LongUnlock(*each));
}
void SelectionManager::Unregister(const Storages& storages) {
    for (const IStorage* storage : storages) {
        const auto found =
            std::ranges::find(_containers, storage->Uid(), [](auto& each) { return each.Storage().Uid(); });
        if (found == _containers.end()) continue;
        found->Deselect();
        _containers.erase(found);
    }
}
const CellContainer* SelectionManager::Find(const std::string& storage) const {
    for (const CellContainer& each : _containers)
        if (each.Storage().Uid() == storage) return &each;
    return nullptr;
}

// --- The picked cell ---

const CellContainer* SelectionManager::SelectedContainer() const {
    return _selected ? Find(_selectedStorage) : nullptr;
}
int SelectionManager::GetIndex() const {
    const CellContainer* container = SelectedContainer();
    return container ? container->GetIndex(*_selected) : -1;
}
bool SelectionManager::IsSelectedDesctructable() const {
    const Cell* cell = Selected();
    return cell && cell->Thing && cell->Thing->IsDesctructable;
}
void SelectionManager::Pick(int index, const CellContainer& container) {
    if (!container.Check(index)) return;
    container.Select(index);
    _selected = &container.Storage().At(index);
    _selectedStorage = container.Storage().Uid();
}
// If a filter refuses the cell, only the former choice is taken back.
bool SelectionManager::Choose(int index, IStorage& storage) {
    const CellContainer* found = Find(storage.Uid());
    if (!found) return false;
    const CellContainer container = *found;  // who hears of the choice may close the window
    const Cell* cell = container.Check(index) ? &storage.At(index) : nullptr;
    const bool accepted = AllAgree(_filters, cell, index, container);
    if (Selected()) {
        Deselect();
        if (!accepted) return false;
    }
    Pick(index, container);
    return true;
}
void SelectionManager::Select(int index, IStorage& storage) {
    if (Choose(index, storage)) Redraw();
}
void SelectionManager::Deselect() {
    if (SelectedContainer()) _statisticsAdd.Fire("cell.deselected", 1);
    Refresh();
    _onDeselect.Fire();
}
void SelectionManager::Refresh() {
    _selected = nullptr;  // else the buttons go on with what nobody sees picked
    for (const CellContainer& each : _containers) each.Deselect();
    Redraw();
}

bool SelectionManager::OnClick(int index, IStorage& storage) {
    if (!Choose(index, storage)) return false;
    Cell* selected = Selected();
    if (selected && selected->Thing) _statisticsAdd.Fire("inventory.click." + selected->Thing->Uid.Uid, 1);
    Redraw();
    _onSelect.Fire(selected);
    return true;
}

// --- A drop ---

bool SelectionManager::OnDrag(int index, IStorage& storage) {
    const CellContainer* container = Find(storage.Uid());
    if (!container || !container->Check(index)) return false;
    Cell* dragged = Selected();
    Cell& target = storage.At(index);
    if (!dragged || !dragged->Thing || dragged->Quantity < 1 || dragged == &target) return false;  // it stays there
    if (!AllAgree(_filters, static_cast<const Cell*>(dragged), index, *container)) return Refuse();

    PutFilterData drop{target, index, *container, GetIndex(), *SelectedContainer()};
    if (target.IsBlocked() || !AllAgree(_putFilters, drop) || !Move(drop)) return Refuse();
    const std::string& to = storage.Uid();
    _playSound.Fire(to == "Belt" || to == "Equipment" ? "drag_to_character" : "drag_to_inventory");
    Changed(drop.ContainerFrom.Storage());
    Deselect();
    _itemsRefresh.Fire();
    return true;
}
bool SelectionManager::Refuse() {
    _playSound.Fire("drag_refused");
    Deselect();
    return false;
}
bool SelectionManager::Move(PutFilterData& drop) {
    Cell& dragged = *_selected;
    if (Credit(dragged) || Credit(drop.Cell)) return true;
    const Item& thing = *dragged.Thing;
    if (GoesInto(thing, drop.Cell)) return PutInBag(drop);
    const bool isFull = drop.Cell.Thing == &thing && thing.Stackable() && drop.ContainerTo.IsFull(drop.Cell);
    if (isFull || !drop.ContainerTo.Storage().Takes(drop.IndexTo, thing) ||
        (drop.Cell.Thing && !drop.ContainerFrom.Storage().Takes(drop.IndexFrom, *drop.Cell.Thing)))
        return false;
    const int lies = drop.Cell.Thing == &thing && thing.Stackable() ? drop.Cell.Quantity : 0;
    drop.Count = std::min(dragged.Quantity, drop.ContainerTo.Limit(drop.Cell, thing) - lies);
    _onPut.Fire(drop);
    return drop.ContainerTo.SwapOrCombine(drop.IndexTo, dragged, drop.ContainerFrom);
}
bool SelectionManager::GoesInto(const Item& thing, const Cell& target) {
    return target.Thing && target.Thing->Kind == ThingClass::Bag && thing.Kind != ThingClass::Bag &&
           thing.Kind != ThingClass::Backpack;
}
// Money, perks and recipes aren't carried: who touches them has them.
bool SelectionManager::Credit(Cell& cell) {
    if (!cell.Thing) return false;
    const loot::Container* container = _containerManager->Current();
    const Item& thing = *cell.Thing;
    const int quantity = cell.Quantity;
    if (!_creditedItems.Credit(thing.Uid.Uid, &thing, quantity, container ? container->Uid : "", true)) return false;
    cell.Reset();
    return true;
}
// Puts as much into the bag as it takes.
bool SelectionManager::PutInBag(PutFilterData& drop) {
    Cell& dragged = *_selected;
    IStorage* storage = _bagsManager.GetBagStorage(drop.Cell);
    if (!storage || storage->GetIndex(dragged) >= 0) return false;  // it lies there already
    const StackContainer room = _factory.Stack(*storage);
    const Item& thing = *dragged.Thing;
    drop.Count = std::min(dragged.Quantity, room.RoomFor(thing.Uid, {}));
    if (drop.Count < 1) return false;
    _onPut.Fire(drop);
    bool moved = false;
    while (dragged.Thing &&
           room.Put(thing.Uid, 1, dragged.Durability, dragged.Rare, dragged.Stars, dragged.ArtefactUnique))
        dragged.Remove(1), moved = true;
    return moved;
}
int SelectionManager::FindFree(IStorage& storage) const {
    const Cell* picked = Selected();
    if (!picked || !picked->Thing) return -1;
    const CellContainer to = _factory.Cell(storage);
    for (int i = 0; i < storage.Length(); ++i)
        if (storage.At(i).IsEmpty() && storage.Takes(i, *picked->Thing) && AllAgree(_filters, picked, i, to) &&
            AllAgree(_putFilters, PutFilterData{storage.At(i), i, to, GetIndex(), *SelectedContainer()}))
            return i;
    return -1;
}
void SelectionManager::Changed(IStorage& storage) {
    storage.Fire();
    _dataService.Save();
}

void SelectionManager::AllMoved(IStorage& storage, bool any) {
    _playSound.Fire(any ? "drag_to_inventory" : "drag_refused");
    Changed(storage);
    Refresh();
    _itemsRefresh.Fire();
}

// --- What the player does with it ---

bool SelectionManager::Consume(Cell* cell) {
    const Item* item = cell ? cell->Thing : nullptr;
    if (!item || !_consumator.Consume(*cell)) return false;
    for (const CellContainer& each : _containers)
        if (each.GetIndex(*cell) >= 0) each.Storage().Fire();
    cell->Thing == item ? Redraw() : Refresh();
    return true;
}
void SelectionManager::OnRemove() {
    if (IsSelectedDesctructable()) {
        Cell& cell = *_selected;
        _statisticsAdd.Fire("remove.item." + cell.Thing->Uid.Uid, 1);
        cell.Reset();
        Changed(SelectedContainer()->Storage());
        _itemsRefresh.Fire();
    }
    Refresh();
}
void SelectionManager::OnPutInBelt(int from, IStorage& fromStorage, int to, IStorage& toStorage) {
    Register({&fromStorage, &toStorage});
    Pick(from, *Find(fromStorage.Uid()));
    if (Selected()) OnDrag(to, toStorage);
    Unregister({&fromStorage, &toStorage});
}

}  // namespace items

SERVICE(items::SelectionManager)
