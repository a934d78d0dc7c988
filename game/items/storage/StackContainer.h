#pragma once
#include "game/items/storage/AbstractContainer.h"

#include <vector>

namespace items {

struct Ingredient;

// A storage seen by kind of item: this is how things are given, taken and counted.
class StackContainer final : public AbstractContainer {
public:
    using AbstractContainer::AbstractContainer;

    // Stacks are filled first, then free cells. False when some didn't fit: the others stay.
    bool Put(const ThingType& thing, int count = 1, int durability = 0, int rare = 0, int stars = 0,
             int artefactUnique = 0, int bagUnique = 0) const;
    bool IsEnoughSpace(const ThingType& thing, int count = 1) const;
    int RoomFor(const ThingType& thing, const std::vector<Ingredient>& gone) const;  // once these have been taken
    int Count(const ThingType& thing) const;

    bool Remove(const ThingType& thing) const;  // one, from the first cell
    // Takes from the smallest stacks first. If there are too few none goes, or all with `untilLast`.
    bool Remove(const ThingType& thing, int count, bool untilLast = false) const;
    bool HasAll(const std::vector<Ingredient>& needed, int times = 1) const;
    void Select(const ThingType& thing) const;                        // all its cells; throws when there is none
    void Set(const ThingType& thing, int quantity, int index) const;  // whatever lies there

    // The first such thing; -1 or none if there isn't any.
    int GetFirstIndex(const ThingType& thing) const;
    int GetFirstIndex(ThingUse use) const;
    int GetFirstUnbrokenIndex(const ThingType& thing) const;
    int GetFirstUnbrokenIndex(ThingUse use) const;
    const Item* GetFirstItem(const ThingType& thing) const;
    const Item* GetFirstItem(ThingUse use) const;
    Cell* GetFirstCellWithItem(const ThingType& thing) const { return _storage->Find(thing); }

private:
    std::vector<Cell*> Stacks(const ThingType& thing) const;  // the smallest first
};

}  // namespace items
