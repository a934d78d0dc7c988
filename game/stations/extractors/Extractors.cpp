/*
 * Looks up extractors, their products and their upgrades in the loaded table, and links the
 * ingredients of upgrades to their items.
 */
#include "game/stations/extractors/Extractors.h"

#include "engine/core/Find.h"
#include "game/items/table/Items.h"

namespace stations {

const ExtractorProduct* Extractor::GetProduct(const std::string& product) const {
    // The key lies inside Item, so this compares by hand instead of using FindBy.
    for (const ExtractorProduct& each : Products)
        if (each.Item.Uid == product) return &each;
    return nullptr;
}
const ExtractorUpgrade* Extractor::GetUpgrade(int level) const {
    return engine::FindBy(Upgrades, &ExtractorUpgrade::Level, level);
}
// Asks the level's upgrade first, then the product's own base, and falls back to 100. A level
// without an upgrade, or an upgrade that doesn't list the product, therefore gets the base speed.
int Extractor::GetProductionPeriodModifier(const std::string& product, int level) const {
    if (const ExtractorUpgrade* upgrade = GetUpgrade(level))
        if (auto* row = engine::FindBy(upgrade->Products, &ExtractorUpgrade::UpgradeProduct::Product, product))
            return row->ProductionPeriodModifier;
    const ExtractorProduct* known = GetProduct(product);
    return known ? known->BaseProductionPeriodModifier : 100;
}

void Extractors::Inject(items::Items& items) {
    for (Extractor& extractor : List)
        for (ExtractorUpgrade& upgrade : extractor.Upgrades)
            for (items::Ingredient& each : upgrade.Ingredients) each.Item = items.Get(each.Thing);
}
const Extractor* Extractors::Find(const std::string& extractor) const {
    return engine::FindBy(List, &Extractor::Uid, extractor);
}

}  // namespace stations

TABLE(stations::Extractors, "Extractors")
