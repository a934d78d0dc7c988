#include "game/building/interaction/BuildingInteractionSettings.h"

#include "game/framework/tables/Table.h"

TABLE(building::BuildingInteractionSettings, "BuildingInteractionSettings")
