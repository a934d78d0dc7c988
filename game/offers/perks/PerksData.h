/*
 * Holds the table of perks, with the texts, icon and levels of each. Describe ties the list to the
 * field "Perks", and the getters lend it out without copying.
 */
#pragma once
#include "game/framework/tables/Table.h"
#include "game/offers/perks/PerkNames.h"

#include <string>
#include <vector>

namespace offers {

struct PerkDataLevels {
    int QuantityCards = 0;  // what the step to this level costs
    int AddPercent = 0;     // what the perk gives then
    FIELDS(QuantityCards, AddPercent)
};
struct PerkDataValue {
    PerkNames Uid = PerkNames::NotDefined;
    std::string Icon, LocalizationName, LocalizationDescr;
    // Levels[0] is the step from level 0 to 1, so the size is also the highest level.
    std::vector<PerkDataLevels> Levels;
    FIELDS(Uid, Icon, LocalizationName, LocalizationDescr, Levels)
};

class PerksData final : public framework::DownloadableScriptableObject {
public:
    void Describe(engine::Fields& fields) { fields.Field("Perks", _perks); }
    void Clear() override { _perks.clear(); }

    const std::vector<PerkDataValue>& GetAll() const { return _perks; }
    // Null for an unknown perk. The pointer leads into _perks and dies with Clear.
    const PerkDataValue* Get(PerkNames perk) const;
    float GetPercent(PerkNames perk, int level) const;

private:
    std::vector<PerkDataValue> _perks;
};

}  // namespace offers
