#include "game/shop/lootboxes/LootboxBuyManager.h"

#include "engine/container/Service.h"

STAND_IN(shop::LootboxBuyManager)
