#include "game/items/storage/CellContainer.h"

#include "game/items/table/Items.h"

#include <algorithm>

namespace items {
namespace {

// Moves things onto the same kind of thing or into an empty cell.
void Move(Cell& from, Cell& to, int count) {
    const int held = to.Quantity;
    if (!to.Thing) static_cast<CellContent&>(to) = from;
    to.Quantity = held + count;
    from.Remove(count);
}

}  // namespace

int CellContainer::Limit(const Cell& cell, const Item& item) const {
    return _uncapped ? cell.StackSize : std::min(cell.StackSize, std::max(item.StackSize, 1));
}

bool CellContainer::IsFull(const Cell& cell) const { return cell.Thing && cell.Quantity >= Limit(cell, *cell.Thing); }

bool CellContainer::Put(int index, const ThingType& thing, int count, int durability, int rare) const {
    Cell* cell = At(index);
    if (!cell || count < 1 || thing.Uid.empty() || thing == Item::None) return false;
    const Item* item = _database->Get(thing);
    if (!item || cell->IsBlocked() || (cell->Thing && cell->Thing != item) || !_storage->Takes(index, *item) ||
        cell->Quantity + count > std::max(item->StackSize, 1))
        return false;
    cell->Put(*item, count, durability, rare);
    _storage->Fire();
    return true;
}
bool CellContainer::Remove(int index, const ThingType& thing, int count) const {
    Cell* cell = At(index);
    if (!cell || count < 1 || thing == Item::None) return false;
    cell->Remove(count);
    _storage->Fire();
    return true;
}
bool CellContainer::Swap(int index, Cell& other) const {
    Cell* cell = At(index);
    if (!cell || cell == &other) return false;
    cell->Swap(other);
    _storage->Fire();
    return true;
}

bool CellContainer::SwapOrCombine(int index, Cell& other, const CellContainer& container) const {
    Cell* cell = At(index);
    if (!cell || cell == &other || cell->IsBlocked() || !other.Thing || !_storage->Takes(index, *other.Thing))
        return false;
    const int limit = Limit(*cell, *other.Thing);
    if (cell->Thing == other.Thing && other.Thing->Stackable()) {
        const int count = std::min(limit - cell->Quantity, other.Quantity);
        if (count < 1) return false;
        Move(other, *cell, count);
    } else if (!cell->Thing && other.Quantity > limit) {
        Move(other, *cell, limit);
    } else if (other.Quantity <= cell->StackSize && cell->Quantity <= other.StackSize) {
        if (cell->Thing && !container._storage->Takes(container.GetIndex(other), *cell->Thing)) return false;
        cell->Swap(other);
    } else {  // a cell that takes few: what lay there goes back beside the rest
        if (other.Quantity <= limit || !container.TakeBack(*cell)) return false;
        cell->Reset();
        Move(other, *cell, limit);
    }
    _storage->Fire();
    return true;
}
// Finds a place for all that lies in a cell of another storage.
bool CellContainer::TakeBack(const Cell& cell) const {
    for (int i = 0; i < _storage->Length(); ++i) {
        Cell& each = _storage->At(i);
        if (&each == &cell || each.IsBlocked() || !_storage->Takes(i, *cell.Thing) ||
            each.Quantity + cell.Quantity > Limit(each, *cell.Thing))
            continue;
        if (each.Thing && (each.Thing != cell.Thing || !cell.Thing->Stackable())) continue;
        const int held = each.Quantity;
        if (!each.Thing) static_cast<CellContent&>(each) = cell;
        each.Quantity = held + cell.Quantity;
        return true;
    }
    return false;
}
void CellContainer::CombineToMaxFit(int index, Cell& from, int maxToFit) const {
    Cell* cell = At(index);
    if (!cell || cell == &from || cell->IsBlocked() || !from.Thing || (cell->Thing && cell->Thing != from.Thing) ||
        !_storage->Takes(index, *from.Thing))
        return;
    const int count = std::min({maxToFit, from.Quantity, Limit(*cell, *from.Thing) - cell->Quantity});
    if (count < 1) return;
    Move(from, *cell, count);
    _storage->Fire();
}

bool CellContainer::TakeAllFrom(IStorage& other, const std::function<bool(const Item&)>& mayCome) const {
    bool all = true;
    for (Cell& cell : other.Cells()) {
        if (!cell.Thing) continue;
        const Item& thing = *cell.Thing;
        if (!cell.IsBlocked() && (!mayCome || mayCome(thing)))
            for (const bool onto : {true, false})
                for (int i = 0; i < _storage->Length() && cell.Thing; ++i)
                    if (_storage->At(i).Contains(thing.Uid) == onto && (!onto || thing.Stackable()))
                        CombineToMaxFit(i, cell, cell.Quantity);
        all &= !cell.Thing;
    }
    other.Fire();
    return all;
}

void CellContainer::Select(int index) const {
    if (Cell* cell = At(index)) cell->Selected = true, _storage->Fire();
}
void CellContainer::Deselect(int index) const {
    if (Cell* cell = At(index)) cell->Selected = false, _storage->Fire();
}

}  // namespace items
