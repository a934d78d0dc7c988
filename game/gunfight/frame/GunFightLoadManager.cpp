#include "game/gunfight/frame/GunFightLoadManager.h"

#include "engine/container/Service.h"

STAND_IN(gunfight::GunFightLoadManager)
