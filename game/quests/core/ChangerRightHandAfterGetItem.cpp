#include "game/quests/core/ChangerRightHandAfterGetItem.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/wearing/EquipmentSlots.h"

#include <algorithm>

namespace quests {

void ChangerRightHandAfterGetItem::ReplaceWorse(items::IStorage& storage, const items::ItemForAdd& thing) {
    using items::CellContainer, items::ThingClass;
    items::Cell* cell = nullptr;  // of several alike the best: an old one may be worn or broken
    for (items::Cell& each : storage.Cells())
        if (each.Contains(thing.Uid) && each.Rare == thing.Rare && each.Stars == thing.Stars &&
            (!cell || each.Durability > cell->Durability))
            cell = &each;
    if (!cell || cell->IsBroken() || cell->Thing->Kind == ThingClass::ThrowingWeapon) return;  // bait strikes nobody
    const int cloth = items::EquipmentSlots::ClothIndex(*cell->Thing), place = std::max(cloth, 0);
    if (cloth < 0 && !items::EquipmentSlots::IsItemForBelt(*cell->Thing)) return;
    items::IStorage& worn = cloth < 0 ? _playerBackpacks.GetBeltStorage() : _playerBackpacks.GetEquipmentStorage();
    const items::Cell& old = worn.At(place);
    const bool isBetter =
        old.Thing && old.Thing->Kind == ThingClass::Weapon && cell->Thing->Kind == ThingClass::LongrangedWeapon;
    if (!old.IsBroken() && !isBetter) return;
    const items::Items& database = _playerBackpacks.GetBelt().Database();
    if (CellContainer(worn, database).SwapOrCombine(place, *cell, CellContainer(storage, database))) storage.Fire();
}

}  // namespace quests

SERVICE(quests::ChangerRightHandAfterGetItem)
