#include "game/shop/rubrics/RubricsState.h"

#include "engine/container/Service.h"

STAND_IN(shop::RubricsState)
