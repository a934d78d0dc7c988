#include "game/items/backpack/CarriedIcons.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/ui/support/UIAtlases.h"

namespace items {

void CarriedIcons::Tick() {
    std::size_t from = 0;
    for (const StackContainer* each :
         {&_backpacks.GetBelt(), &_backpacks.GetEquipment(), &_backpacks.GetLargeBackpack()}) {
        const CellRange cells = each->Cells();
        if (_next < from + cells.size()) {
            if (const Cell& cell = cells[_next++ - from]; cell.Thing)
                _icons.GetSpriteWithoutErrorText(cell.Thing->Icon);
            return;
        }
        from += cells.size();
    }
    _next = 0;
}

}  // namespace items

SERVICE(items::CarriedIcons)
