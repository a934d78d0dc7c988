#pragma once
#include "engine/core/Signal.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/rubrics/ShopTypes.h"

#include <string>
#include <vector>

namespace shop {

// What a card tells of a product. A card shows what it has room for.
struct ProductShowcase {
    std::vector<items::ItemForAdd> Items;
    std::string DescriptionLocalization;  // the id of a text
    int Amount = 0, OldAmount = 0;        // of a currency. OldAmount is what later purchases give; 0: the same
    int SecondsLeft = 0;                  // of an offer
    int PurchasesLeft = 0, MaxPurchases = 0;
};

// What the player gets for a slot.
struct IProduct : engine::Trackable {
    virtual ~IProduct() = default;
    virtual EProductType Type() const = 0;
    virtual ProductShowcase Show() const = 0;

    // Gives it at once, and tells him. He has read that when `onClosed` runs.
    virtual void GiveReward(engine::Callback<> onClosed, const std::string& payoutUid) = 0;

    std::string Uid, Icon;
    std::string TitleLocalization;  // the id of a text
    engine::Signal<> OnUpdate;      // the card has to tell something else
};

}  // namespace shop
