#include "game/loot/containers/Container.h"

#include "engine/core/Global.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"

#include <algorithm>

namespace loot {

// Each has a storage of its own, however many share a row.
Container::Container(std::string uid, const items::Items& items) : Uid(std::move(uid)), _items(items) {
    static engine::Global<int> count{0, engine::Renew::WithScene};
    ItemsToDrop = std::make_shared<items::Storage>(
        items::StorageSettings{.Uid = Uid + "." + std::to_string(++*count), .Size = TOTAL_SIZE});
}

Container::Container(const DropContainerModel& row, const std::vector<ItemEntry>& drawn, const items::Items& items,
                     engine::Random& random)
    : Container(row.Uid, items) {
    TypeDropContainers = row.TypeDropContainer;
    IsOpenAnimation = row.IsAnimation;
    Icon = row.Icon, Name = row.Name;
    KeysRequired = row.KeysRequired, DublonsRequired = row.DublonsRequired, VideoRequired = row.VideoRequired;
    std::vector<items::ItemForAdd> things;
    for (const ItemEntry& each : drawn)
        if (const int count = each.Count(random); count > 0 && _items.Contains(each.Name))
            things.push_back({.Uid = each.Name,
                              .Quantity = count,
                              .Durability = each.Durability(random, _items.Get(each.Name)->Durability),
                              .Rare = each.Rare,
                              .Stars = each.Stars});
    FillStorage(things);
}

void Container::FillStorage(const std::vector<items::ItemForAdd>& things) {
    ItemsToDrop->Renew({.Uid = Uid, .Size = std::max(TOTAL_SIZE, static_cast<int>(things.size()))});
    int index = 0;
    for (const items::ItemForAdd& each : things) {
        if (each.Quantity <= 0 || !_items.Contains(each.Uid)) continue;
        items::Cell& cell = ItemsToDrop->At(index++);
        cell.Set(_items.Get(each.Uid), each.Quantity, each.Durability, each.Rare, each.Stars);
        cell.ArtefactUnique = each.ArtefactUnique, cell.BagUnique = each.BagUnique;
    }
    ItemsToDrop->BlockTo(index);
}

items::ItemsForAdd Container::GetItemsFromStorage() const { return items::ItemsForAdd(*ItemsToDrop); }
bool Container::IsEmpty() const {
    return std::ranges::none_of(ItemsToDrop->Cells(),
                                [](const items::Cell& each) { return each.Thing && each.Quantity > 0; });
}

}  // namespace loot
