#include "game/actions/gathering/PickupContainerSettings.h"

#include "game/framework/tables/Table.h"

TABLE(actions::PickupContainerSettings, "PickupContainerSettings")
