#include "game/offers/perks/PerksManager.h"

#include "engine/container/Service.h"

STAND_IN(offers::PerksManager)
