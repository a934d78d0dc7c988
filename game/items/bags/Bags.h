#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"

#include <algorithm>
#include <string>
#include <vector>

namespace items {

// One kind of bag: how much goes into it, and of what.
struct Bag {
    std::string Uid;
    int Slots = 0;
    std::vector<ThingClass> CompatibleItemGroups;
    FIELDS(Uid, Slots, CompatibleItemGroups)

    bool Takes(const Item& item) const {
        return std::ranges::find(CompatibleItemGroups, item.Kind) != CompatibleItemGroups.end();
    }
    int Rarity() const { return std::clamp(Slots / 5, 0, 4); }
};

class Bags final : public framework::DownloadableScriptableObject {
public:
    std::vector<Bag> List;
    FIELDS(List)
    void Clear() override { List.clear(); }

    const Bag* Find(const std::string& item) const;  // none for what is no bag
    bool Contains(const std::string& item) const { return Find(item) != nullptr; }
};

}  // namespace items
