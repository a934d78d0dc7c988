#pragma once
#include "engine/core/Life.h"
#include "game/items/giving/ItemsForAdd.h"

namespace items {

// What AddItemGroup gives to the player:
//
//     items::AddItemData data{.Items = {"Log", 10}, .Placement = "useful_hint"};
//     _addItemGroup.Fire(data);
//
// All has happened when the signal returns. Each Quantity is then what is left, its ShadowQuantity what was asked for.
struct AddItemData {
    ItemsForAdd Items;
    // True: everything fitted. False: the rest went to the mail, and the player has been told.
    engine::Callback<bool> OnSpaceEnough;
    engine::Callback<const ItemsForAdd&> NoSpace;  // with what was placed; the rest isn't given
    std::string Placement = "Unknown";             // where it comes from
    bool IfNotEnoughPlaceThenSendToMail = false;
    bool IsTaken = false;  // by his own hand: he reads a note at once
    bool NoMessageOnScreen = false, NoMessageAboutMail = false;
};

}  // namespace items
