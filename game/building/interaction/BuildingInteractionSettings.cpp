#include "game/building/interaction/BuildingInteractionSettings.h"

#include "game/app/settings/Table.h"

TABLE(building::BuildingInteractionSettings, "BuildingInteractionSettings")
