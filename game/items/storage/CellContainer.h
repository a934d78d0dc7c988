#pragma once
#include "game/items/storage/AbstractContainer.h"

#include <functional>

namespace items {

// A storage seen by its cells: this is how a finger moves things.
class CellContainer : public AbstractContainer {
public:
    using AbstractContainer::AbstractContainer;

    bool Check(int index) const { return At(index) != nullptr; }
    int Limit(const Cell& cell, const Item& item) const;  // so many of it the cell takes
    bool IsFull(const Cell& cell) const;                  // it holds all that it takes of what lies there
    int GetIndex(const Cell& cell) const { return _storage->GetIndex(cell); }

    // False where that many don't fit, or something else lies.
    bool Put(int index, const ThingType& thing, int count = 1, int durability = 0, int rare = 0) const;
    bool Remove(int index, const ThingType& thing, int count = 1) const;
    bool Swap(int index, Cell& other) const;
    // Drops what lies in `other`, a cell of `container`, onto a cell. False: nothing has changed.
    bool SwapOrCombine(int index, Cell& other, const CellContainer& container) const;
    void CombineToMaxFit(int index, Cell& from, int maxToFit) const;  // only so many
    // All that may come and finds room; stacks are filled first. False: something stays there.
    bool TakeAllFrom(IStorage& other, const std::function<bool(const Item&)>& mayCome = {}) const;
    void Select(int index) const;
    void Deselect(int index) const;
    using AbstractContainer::Deselect;

protected:
    bool _uncapped = false;  // a cell may hold more than a stack

private:
    bool TakeBack(const Cell& cell) const;
};

// The storage of a lock that is being filled.
class LongUnlockContainer final : public CellContainer {
public:
    LongUnlockContainer(IStorage& storage, const Items& database) : CellContainer(storage, database) {
        _uncapped = true;
    }
};

}  // namespace items
