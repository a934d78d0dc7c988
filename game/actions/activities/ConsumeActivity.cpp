#include "game/actions/activities/ConsumeActivity.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"

namespace actions {

items::ThingUse ConsumeActivity::Type() const { return items::ThingUse::Consume; }
// After the last one the next stack of his bags takes its place.
bool ConsumeActivity::Act(items::Cell* cell) {
    const items::Item* item = cell ? cell->Thing : nullptr;
    if (!item || !_consumator.Consume(*cell)) return false;
    const items::StackContainer& bags = _backpacks.GetInventoryWithBags();
    if (items::Cell* next = cell->Thing ? nullptr : bags.GetFirstCellWithItem(item->Uid)) {
        cell->Swap(*next);
        bags.Storage().Fire();
    }
    _backpacks.GetBeltStorage().Fire();
    return true;
}

}  // namespace actions

SERVICE(actions::ConsumeActivity)
