#include "game/actions/gathering/PickupContainerSettings.h"

#include "game/app/settings/Table.h"

TABLE(actions::PickupContainerSettings, "PickupContainerSettings")
