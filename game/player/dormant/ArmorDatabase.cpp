/*
 * Looks up the reduction for an armour value in the table's bands.
 */
#include "game/player/dormant/ArmorDatabase.h"

#include "engine/container/Service.h"

namespace player {

float ArmorDatabase::GetReduction(float armor) const {
    // Both ends belong to a band, so on a shared edge the earlier one wins.
    for (const ArmorValue& each : _list)
        if (armor >= each.MinArmor && armor <= each.MaxArmor) return each.Reduction;
    return 0;
}

}  // namespace player

TABLE(player::ArmorDatabase, "ArmorDatabase")
