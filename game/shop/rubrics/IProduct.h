#pragma once
#include "engine/core/Signal.h"
#include "game/shop/rubrics/ShopTypes.h"

#include <string>

namespace shop {

// What the player gets for a slot.
struct IProduct : engine::Trackable {
    virtual ~IProduct() = default;
    virtual EProductType Type() const = 0;

    // Gives it at once, and tells him. He has read that when `onClosed` runs.
    virtual void GiveReward(engine::Callback<> onClosed, const std::string& payoutUid) = 0;

    std::string Uid, Icon;
    std::string TitleLocalization;  // the id of a text
    engine::Signal<> OnUpdate;      // something that a card shows of it has changed
};

}  // namespace shop
