#include "game/enemies/turrets/TurretSettings.h"

#include "game/framework/tables/Table.h"

TABLE(enemies::TurretSettings, "TurretSettings")
