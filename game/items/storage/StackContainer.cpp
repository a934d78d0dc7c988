#include "game/items/storage/StackContainer.h"

#include "engine/core/Log.h"
#include "game/items/table/Items.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace items {

bool AbstractContainer::ContainsUnbrokenThingUse(ThingUse use) const {
    return IndexOf([=](Cell& cell) { return !cell.IsBroken() && cell.EqualByThingClass(use); }) >= 0;
}
bool AbstractContainer::ContainsUnbrokenThingUse(const ThingType& thing) const {
    return IndexOf([&](Cell& cell) { return !cell.IsBroken() && cell.Contains(thing); }) >= 0;
}
int AbstractContainer::Empty() const {
    return IndexOf([](Cell& cell) { return cell.IsEmpty(); });
}
void AbstractContainer::Deselect() const {
    if (Cell* selected = Selected()) selected->Selected = false;
}

bool StackContainer::Put(const ThingType& thing, int count, int durability, int rare, int stars, int artefactUnique,
                         int bagUnique) const {
    const Item* item = count < 1 || thing == Item::None ? nullptr : _database->Get(thing);
    if (!item) return false;
    if (item->Stackable())
        for (Cell& cell : Cells()) {
            const int room = cell.Contains(thing) ? item->StackSize - cell.Quantity : 0;
            if (room < 1) continue;
            cell.Quantity += std::min(room, count);
            if ((count -= room) < 1) return _storage->Fire(), true;
        }
    for (int i = 0; i < _storage->Length(); ++i) {
        Cell& cell = _storage->At(i);
        if (!cell.IsEmpty() || !_storage->Takes(i, *item)) continue;
        const int stack = std::max(item->StackSize, 1);
        cell.Put(*item, std::min(stack, count), durability, rare, stars, artefactUnique, bagUnique);
        if ((count -= stack) < 1) return _storage->Fire(), true;
    }
    return false;
}
bool StackContainer::IsEnoughSpace(const ThingType& thing, int count) const {
    const Item* item = count < 1 || thing == Item::None ? nullptr : _database->Get(thing);
    if (!item) return false;
    for (int i = 0; i < _storage->Length(); ++i) {
        const Cell& cell = _storage->At(i);
        if (cell.IsEmpty())
            count -= _storage->Takes(i, *item) ? std::max(item->StackSize, 1) : 0;
        else if (item->Stackable() && !cell.IsBlocked() && cell.Contains(thing))
            count -= std::max(item->StackSize - cell.Quantity, 0);
        if (count < 1) return true;
    }
    return false;
}

int StackContainer::RoomFor(const ThingType& thing, const std::vector<Ingredient>& gone) const {
    const Item* item = _database->Get(thing);
    if (!item) return 0;
    std::vector<const Cell*> emptied;
    for (const Ingredient& each : gone) {
        int left = each.Amount;
        for (const Cell* cell : Stacks(each.Thing))
            if ((left -= cell->Quantity) >= 0) emptied.push_back(cell);
    }
    int room = 0;
    for (int i = 0; i < _storage->Length(); ++i) {
        const Cell& cell = _storage->At(i);
        if (cell.IsEmpty() || std::count(emptied.begin(), emptied.end(), &cell))
            room += _storage->Takes(i, *item) ? std::max(item->StackSize, 1) : 0;
        else if (item->Stackable() && !cell.IsBlocked() && cell.Contains(thing))
            room += std::max(item->StackSize - cell.Quantity, 0);
    }
    return room;
}

int StackContainer::Count(const ThingType& thing) const {
    int count = 0;
    for (Cell& cell : Cells())
        if (cell.Contains(thing)) count += cell.Quantity;
    return count;
}
bool StackContainer::HasAll(const std::vector<Ingredient>& needed, int times) const {
    return std::ranges::all_of(needed, [&](auto& each) { return Count(each.Thing) >= each.Amount * times; });
}

bool StackContainer::Remove(const ThingType& thing) const {
    Cell* cell = _storage->Find(thing);
    if (!cell) return false;
    cell->Remove(1);
    _storage->Fire();
    return true;
}
bool StackContainer::Remove(const ThingType& thing, int count, bool untilLast) const {
    const int total = Count(thing);
    if (total < count) {
        if (total == 0 || !untilLast) return false;
        count = total;
    }
    for (Cell* cell : Stacks(thing)) {
        if (count < 1) break;
        const int taken = std::min(cell->Quantity, count);
        cell->Remove(taken);
        count -= taken;
    }
    _storage->Fire();
    return true;
}

std::vector<Cell*> StackContainer::Stacks(const ThingType& thing) const {
    std::vector<Cell*> stacks;
    for (Cell& cell : Cells())
        if (cell.Contains(thing)) stacks.push_back(&cell);
    std::stable_sort(stacks.begin(), stacks.end(), [](Cell* a, Cell* b) { return a->Quantity < b->Quantity; });
    return stacks;
}

void StackContainer::Select(const ThingType& thing) const {
    for (Cell& cell : Cells()) cell.Selected = cell.Contains(thing);
    if (!Selected()) throw std::invalid_argument("No item of \"" + thing.Uid + "\" kind in inventory!");
    _storage->Fire();
}
void StackContainer::Set(const ThingType& thing, int quantity, int index) const {
    _storage->At(index).Set(_database->Get(thing), quantity);
}

int StackContainer::GetFirstIndex(const ThingType& thing) const {
    return IndexOf([&](Cell& cell) { return cell.Contains(thing); });
}
int StackContainer::GetFirstIndex(ThingUse use) const {
    return IndexOf([=](Cell& cell) { return cell.EqualByThingClass(use); });
}
int StackContainer::GetFirstUnbrokenIndex(const ThingType& thing) const {
    return IndexOf([&](Cell& cell) { return !cell.IsBroken() && cell.Contains(thing); });
}
int StackContainer::GetFirstUnbrokenIndex(ThingUse use) const {
    return IndexOf([=](Cell& cell) { return !cell.IsBroken() && cell.EqualByThingClass(use); });
}
const Item* StackContainer::GetFirstItem(const ThingType& thing) const {
    const Cell* cell = _storage->Find(thing);
    return cell ? cell->Thing : nullptr;
}
const Item* StackContainer::GetFirstItem(ThingUse use) const {
    const Cell* cell = At(GetFirstIndex(use));
    return cell ? cell->Thing : nullptr;
}

}  // namespace items
