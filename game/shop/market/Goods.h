#pragma once
#include "game/shop/market/IAPsDataBase.h"

#include <string>
#include <vector>

namespace shop {

// A product as the device's store sells it.
struct Goods {
    std::string Uid;
    bool Consumable = true;
    float Price = 0;
    std::vector<Valuable> Reward;

    static Goods Of(const IAPItem& product) {
        return {product.Uid, product.IsConsumable, product.Cost, product.Rewards};
    }
};

// How a purchase ended. The three that begin with Ok are paid for.
ENUM(Response, Ok, Deferred, NotValid, Failed, InternetConnectionError, InternalError, OkFake, OkTest)

struct MarketResponse {
    static bool IsSuccess(Response response) {
        return response == Response::Ok || response == Response::OkFake || response == Response::OkTest;
    }
};

}  // namespace shop
