#pragma once
#include "game/items/Item.h"

namespace items {

// One item to give to the player.
struct ItemForAdd {
    std::string Uid;
    int Quantity = 0;
    int Durability = 0;  // 0: as new
    int Rare = 0, Stars = 0, ArtefactUnique = 0, BagUnique = 0;
    ThingClass Kind = ThingClass::Trash;
    std::string Icon;
    int ShadowQuantity = 0;  // what was asked for
    FIELDS(Uid, Quantity, Durability, Rare, Stars, ArtefactUnique, BagUnique, Kind, Icon, ShadowQuantity)
};

}  // namespace items
