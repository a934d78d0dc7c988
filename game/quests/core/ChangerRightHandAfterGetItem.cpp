#include "game/quests/core/ChangerRightHandAfterGetItem.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/CellContainer.h"

namespace quests {

void ChangerRightHandAfterGetItem::SwapItemsIfLongRange(items::IStorage& storage, const std::string& item) {
    using items::CellContainer, items::ThingClass;
    items::Cell* cell = nullptr;  // of several the best: an old one may be worn or broken
    for (items::Cell& each : storage.Cells())
        if (each.Contains(item) && (!cell || each.Durability > cell->Durability)) cell = &each;
    if (!cell || cell->Thing->Kind != ThingClass::LongrangedWeapon) return;
    const items::StackContainer& belt = _playerBackpacks.GetBelt();
    const items::Cell& hand = belt.Storage().At(0);
    if (!hand.Thing || (hand.Thing->Kind != ThingClass::Weapon && !hand.IsBroken())) return;
    const CellContainer from(storage, belt.Database());
    if (CellContainer(belt.Storage(), belt.Database()).SwapOrCombine(0, *cell, from)) storage.Fire();
}

}  // namespace quests

SERVICE(quests::ChangerRightHandAfterGetItem)
