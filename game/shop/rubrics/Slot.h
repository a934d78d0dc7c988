#pragma once
#include "game/shop/rubrics/IPayout.h"
#include "game/shop/rubrics/IProduct.h"

#include <memory>
#include <string>

namespace shop {

// A ware on the shelf: what it gives, and for what. It lives as long as its rubric or a purchase holds it.
struct Slot final : engine::Trackable {
    std::string RubricUid;
    std::string Ribbon;     // the beginning of a ribbon's name
    std::string PrefabUid;  // the name of its card; empty: the one for its kind
    std::shared_ptr<IProduct> Product;
    std::shared_ptr<IPayout> Payout;

    const std::string& Uid() const { return Product->Uid; }
};

}  // namespace shop
