/*
 * Gives all activities that need no item one shared Type.
 */
#include "game/actions/activities/IActivity.h"

#include "game/items/table/Item.h"

namespace actions {

items::ThingUse IActivityNonThing::Type() const { return items::ThingUse::NonThing; }

}  // namespace actions
