#pragma once
// What it costs to have an artefact identified, repaired, rolled anew, sold or broken up.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace items {

ENUM(ArtefactOperationType, Define, Sell, Break, Repair, Reroll)
ENUM(ArtefactOperationPlace, Inventory, Trader)
ENUM(ArtefactCostOptions, Hard, Soft, Ferrite, Video, Free)

struct ArtefactCost {
    ArtefactCostOptions Option = ArtefactCostOptions::Hard;
    int Cost = 0;   // of the currency, or videos
    int Range = 0;  // breaking it up gives from Cost to Range
    FIELDS(Option, Cost, Range)
    bool operator==(const ArtefactCost&) const = default;
};
struct ArtefactCostByType {
    int Stars = 0, Rare = 0;  // 0: all that have no row of their own
    std::string Kind;         // a ThingClass, or "Any"
    std::vector<ArtefactCost> Costs1, Costs2;
    FIELDS(Stars, Rare, Kind, Costs1, Costs2)
};
struct ArtefactCostByPlace {
    ArtefactOperationPlace Place = ArtefactOperationPlace::Inventory;
    std::vector<ArtefactCostByType> Artefacts;
    FIELDS(Place, Artefacts)
};
struct ArtefactCostValue {
    ArtefactOperationType Operation = ArtefactOperationType::Define;
    std::vector<ArtefactCostByPlace> Places;  // the first is also for a place without a row
    FIELDS(Operation, Places)
};

class ArtefactCostsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    const std::vector<ArtefactCostValue>& Data() const { return _data; }
    void Clear() override { _data.clear(); }

private:
    std::vector<ArtefactCostValue> _data;
};

}  // namespace items
