#include "game/enemies/turrets/TurretSettings.h"

#include "game/app/settings/Table.h"

TABLE(enemies::TurretSettings, "TurretSettings")
