#include "game/offers/perks/PerkCardsFabric.h"

#include "engine/container/Service.h"

STAND_IN(offers::PerkCardsFabric)
