#include "game/items/giving/ItemsForAdd.h"

#include "game/items/storage/IStorage.h"
#include "game/items/table/Ingredient.h"

namespace items {

ItemForAdd ItemForAdd::Of(const Item& item, int quantity) {
    return {
        .Uid = item.Uid.Uid, .Quantity = quantity, .Durability = item.Durability, .Kind = item.Kind, .Icon = item.Icon};
}
ItemForAdd ItemForAdd::Of(const Cell& cell) {
    return {.Uid = cell.Thing->Uid.Uid,
            .Quantity = cell.Quantity,
            .Durability = cell.Durability,
            .Rare = cell.Rare,
            .Stars = cell.Stars,
            .ArtefactUnique = cell.ArtefactUnique,
            .BagUnique = cell.BagUnique,
            .Kind = cell.Thing->Kind,
            .Icon = cell.Thing->Icon};
}

ItemsForAdd::ItemsForAdd(const Cell& cell) {
    if (cell.Thing) Items.push_back(ItemForAdd::Of(cell));
}
ItemsForAdd::ItemsForAdd(IStorage& storage, bool withoutSpecial) {
    for (const Cell& cell : storage.Cells())
        if (cell.Thing && !cell.Contains("Hook") && (!withoutSpecial || cell.Thing->CanBeLost()))
            Items.push_back(ItemForAdd::Of(cell));
}
ItemsForAdd::ItemsForAdd(const std::vector<Ingredient>& ingredients) {
    for (const Ingredient& each : ingredients) Put(each.Thing.Uid, each.Amount, each.Durability, each.Rare);
}

}  // namespace items
