/*
 * Finds a perk's row by its name and turns a level into a percent. What the table lacks is logged
 * and counts as 0 percent.
 */
#include "game/offers/perks/PerksData.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <algorithm>

namespace offers {

const PerkDataValue* PerksData::Get(PerkNames perk) const {
    const auto found = std::ranges::find(_perks, perk, &PerkDataValue::Uid);
    return found == _perks.end() ? nullptr : &*found;
}

float PerksData::GetPercent(PerkNames perk, int level) const {
    // Level 0 has no row, which is no error. Levels count from 1, so level 3 reads Levels[2].
    if (level == 0) return 0;
    const PerkDataValue* row = Get(perk);
    if (!row)
        engine::LogError(engine::Format("Не найден перк {0}", engine::ToText(perk)));
    else if (level < 0 || level > static_cast<int>(row->Levels.size()))
        engine::LogError(engine::Format("Не найден уровень {0} перка {1}", level, engine::ToText(perk)));
    else
        return static_cast<float>(row->Levels[level - 1].AddPercent);
    return 0;
}

}  // namespace offers

TABLE(offers::PerksData, "PerksData")
