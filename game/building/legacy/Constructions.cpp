#include "game/building/legacy/Constructions.h"

#include "game/items/table/Items.h"

namespace building {

void Constructions::Inject(items::Items& items) {
    for (Construction& row : List)
        for (Upgrade& upgrade : row.Upgrades)
            for (items::Ingredient& each : upgrade.Ingredients) each.Item = items.Get(each.Thing);
}

}  // namespace building

TABLE(building::Constructions, "Constructions")
TABLE(building::CoordinatesSettings, "CoordinatesSettings")
