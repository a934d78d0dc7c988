#pragma once
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace items {

struct Cell;
struct Ingredient;
struct IStorage;

// One thing to give to the player.
struct ItemForAdd {
    std::string Uid;
    int Quantity = 0;
    int Durability = 0;  // 0: as new
    int Rare = 0, Stars = 0, ArtefactUnique = 0, BagUnique = 0;
    ThingClass Kind = ThingClass::Trash;
    std::string Icon;
    int ShadowQuantity = 0;  // what was asked for
    FIELDS(Uid, Quantity, Durability, Rare, Stars, ArtefactUnique, BagUnique, Kind, Icon, ShadowQuantity)

    bool operator==(const ItemForAdd&) const = default;
    static ItemForAdd Of(const Item& item, int quantity);
    static ItemForAdd Of(const Cell& cell);  // which holds something
};

struct ItemsForAdd {
    std::vector<ItemForAdd> Items;
    FIELDS(Items)

    ItemsForAdd() = default;
    ItemsForAdd(std::vector<ItemForAdd> items) : Items(std::move(items)) {}  // NOLINT: a list is one
    ItemsForAdd(std::string uid, int quantity, int durability = 0, int rare = 0, int stars = 0,
                int artefactUnique = 0) {
        Put(std::move(uid), quantity, durability, rare, stars, artefactUnique);
    }
    explicit ItemsForAdd(const Cell& cell);
    explicit ItemsForAdd(IStorage& storage, bool withoutSpecial = false);  // never the hook
    explicit ItemsForAdd(const std::vector<Ingredient>& ingredients);

    ItemForAdd& Put(std::string uid, int quantity, int durability = 0, int rare = 0, int stars = 0,
                    int artefactUnique = 0) {
        return Items.emplace_back(ItemForAdd{.Uid = std::move(uid),
                                             .Quantity = quantity,
                                             .Durability = durability,
                                             .Rare = rare,
                                             .Stars = stars,
                                             .ArtefactUnique = artefactUnique});
    }
};

}  // namespace items
