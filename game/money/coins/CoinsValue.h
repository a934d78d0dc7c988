#pragma once
// Every currency is given and taken through these. Dublons have signals of their own, too.

#include "engine/core/Signal.h"
#include "game/money/coins/CoinsType.h"

#include <string>

namespace money {

struct CoinsValue {
    CoinsType Type = CoinsType::Ferrite;
    int Quantity = 0;  // never below 0
    std::string Placement;
    engine::Callback<> OnSuccessful, OnFail;
    bool OpenShopOnFail = true;
};

struct CoinsAdd : engine::Signal<const CoinsValue&> {};
struct CoinsSub : engine::Signal<const CoinsValue&> {};
struct CoinsRefresh : engine::Signal<CoinsType, int /*was*/, int /*is*/> {};

}  // namespace money
