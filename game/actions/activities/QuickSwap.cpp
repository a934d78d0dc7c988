/*
 * Exchanges belt cells 0 and 1, whatever cell is passed in, and tells the belt's listeners before
 * its own, so both find the swap done.
 */
#include "game/actions/activities/QuickSwap.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"

namespace actions {

items::ThingUse QuickSwap::Type() const { return items::ThingUse::QuickSwap; }
bool QuickSwap::Act(items::Cell*) {
    items::IStorage& belt = _backpacks.GetBeltStorage();
    belt.At(0).Swap(belt.At(1));
    belt.Fire();
    _onUse.Fire();
    return true;
}

}  // namespace actions

SERVICE(actions::QuickSwap)
