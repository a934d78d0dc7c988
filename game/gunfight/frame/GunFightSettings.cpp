#include "game/gunfight/frame/GunFightSettings.h"

#include "game/framework/tables/Table.h"

TABLE(gunfight::GunFightSettings, "GunFightSettings")
