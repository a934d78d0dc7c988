#pragma once
#include "game/ui/windows/Panels.h"

#include <functional>
#include <vector>

namespace items {

struct Cell;

ENUM(EItemStorageSource, Pockets, Backpack, Equipment, Belt, Warehouse, Chests, PocketsAndBackpack, Bags)

// A panel that stands beside all that the player owns (SectionedBackpackManager), a section for each source.
struct ISectionedBackpack : virtual ui::IPanel {
    virtual std::vector<EItemStorageSource> Sources() const = 0;     // in order
    virtual std::function<bool(const Cell&)> GetFilter() const = 0;  // what each section shows
};

}  // namespace items
