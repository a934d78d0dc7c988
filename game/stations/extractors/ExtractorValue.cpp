/*
 * Fills and empties one cell; the returned remainder can go on to the next.
 */
#include "game/stations/extractors/ExtractorValue.h"

#include <algorithm>

namespace stations {

// With 8 of 10 inside, adding 5 returns 3.
int ExtractorCell::Add(int amount, int stack) {
    const int added = Locked ? 0 : std::clamp(stack - ItemAmount, 0, amount);
    ItemAmount += added;
    return amount - added;
}
int ExtractorCell::Remove(int amount) {
    const int removed = Locked ? 0 : std::min(ItemAmount, amount);
    ItemAmount -= removed;
    return amount - removed;
}

}  // namespace stations
