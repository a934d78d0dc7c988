#include "game/enemies/encounters/AirshipEncounterData.h"

TABLE(enemies::AirshipEncounterData, "AirshipEncounterData")
