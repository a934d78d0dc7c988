#include "game/quests/core/CheckAndAddFreeResources.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/quests/core/QuestsChecker.h"

#include <algorithm>

namespace quests {

void CheckAndAddFreeResources::CheckAndAdd() {
    const items::StackContainer& inventory = _playerBackpacks.GetInventoryWithBags();
    for (const items::ItemForAdd& each : QuestsChecker::FreeResources()) {
        const int missing = each.Quantity - inventory.Count(each.Uid) - _playerBackpacks.GetBelt().Count(each.Uid) -
                            _playerBackpacks.GetEquipment().Count(each.Uid);
        if (missing < 1 || each.Uid == "PerkCard") continue;
        while (!inventory.IsEnoughSpace(each.Uid, missing) && MakeRoom()) {
        }
        inventory.Put(each.Uid, missing);
    }
}
bool CheckAndAddFreeResources::MakeRoom() {
    for (items::Cell& cell : _playerBackpacks.GetBackpackStorage().Cells()) {
        if (!cell.Thing || cell.Thing->Kind == items::ThingClass::Bag ||
            std::ranges::count(QuestsChecker::FreeResources(), cell.Thing->Uid.Uid, &items::ItemForAdd::Uid))
            continue;
        _mail.Send(cell, "free_resources");
        return true;
    }
    return false;
}

}  // namespace quests

SERVICE(quests::CheckAndAddFreeResources)
