#include "game/gunfight/frame/GunFightSettings.h"

#include "game/app/settings/Table.h"

TABLE(gunfight::GunFightSettings, "GunFightSettings")
