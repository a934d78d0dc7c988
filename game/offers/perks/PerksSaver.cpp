#include "game/offers/perks/PerksSaver.h"

#include "engine/container/Service.h"

STAND_IN(offers::PerksSaver)
