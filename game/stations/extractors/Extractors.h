#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace items {
class Items;
}

namespace stations {

struct ExtractorProduct {
    items::ThingType Item;
    int ProductionStack = 0;                       // how much a cell holds
    float ProductionChunk = 0;                     // the share of it that each period brings
    float ProductionPeriod = 0;                    // in hours
    int BaseProductionPeriodModifier = 0;          // speed in percent, where no upgrade tells another
    std::vector<std::string> CompatibleResources;  // what must lie around; the first one's sign stands for all
    FIELDS(Item, ProductionStack, ProductionChunk, ProductionPeriod, BaseProductionPeriodModifier, CompatibleResources)
};

struct ExtractorUpgrade {
    struct UpgradeProduct {
        std::string Product;
        int ProductionPeriodModifier = 0;  // speed in percent
        FIELDS(Product, ProductionPeriodModifier)
    };

    int Level = 0;  // to which it leads
    std::vector<UpgradeProduct> Products;
    std::vector<items::Ingredient> Ingredients;  // its price
    FIELDS(Level, Products, Ingredients)
};

struct Extractor {
    std::string Uid;
    std::string BgImage;
    float Range = 0;  // how far it reaches
    std::vector<ExtractorProduct> Products;
    std::vector<ExtractorUpgrade> Upgrades;  // to the second level and on
    FIELDS(Uid, BgImage, Range, Products, Upgrades)

    const ExtractorProduct* GetProduct(const std::string& product) const;  // none for what it doesn't dig
    const ExtractorUpgrade* GetUpgrade(int level) const;  // none for the first level and after the last
    int GetProductionPeriodModifier(const std::string& product, int level) const;  // speed in percent
};

// All kinds of extractors, which dig by themselves what lies around them.
class Extractors final : public framework::DownloadableScriptableObject {
public:
    std::vector<Extractor> List;
    FIELDS(List)
    void Inject(items::Items& items);                           // lets every ingredient know its item
    const Extractor* Find(const std::string& extractor) const;  // none for what is no extractor
};

}  // namespace stations
