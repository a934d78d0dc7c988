/*
 * Consumes what lies in the given cell, then tells the belt's listeners; with an empty cell or a
 * failed Consume it answers false and fires nothing.
 */
#include "game/actions/activities/ConsumeActivity.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"

namespace actions {

items::ThingUse ConsumeActivity::Type() const { return items::ThingUse::Consume; }
bool ConsumeActivity::Act(items::Cell* cell) {
    if (!cell || !cell->Thing || !_consumator.Consume(*cell)) return false;
    _backpacks.GetBeltStorage().Fire();
    return true;
}

}  // namespace actions

SERVICE(actions::ConsumeActivity)
