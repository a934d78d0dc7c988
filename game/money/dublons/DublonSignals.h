#pragma once
// The hard currency. Whoever pays or grants dublons is handed DublonSignals.
//
//     Shop(money::DublonSignals dublons);
//     _dublons.DublonSubtract.Fire(price, {this, &Shop::OnPaid}, {}, "shop");

#include "engine/core/Signal.h"

#include <string>

namespace money {

struct DublonSubtractValue {
    int Dublon = 0;
    engine::Callback<> OnEnough;     // paid
    engine::Callback<> OnNotEnough;  // nothing was taken
    engine::Callback<> OnBuyOffer;   // the player has bought dublons in the offer that followed
    std::string Placement;
    bool NeedToShowOffer = true;
};

namespace dublon {

struct Subtract
    : engine::Signal<int, engine::Callback<> /*onSuccess*/, engine::Callback<> /*onFail*/, std::string /*placement*/> {
};
// If he has enough, `onEnough` is handed a callback that takes the price when called. Otherwise he is offered dublons,
// and nobody is called.
struct DelayedSubtract : engine::Signal<int, engine::Callback<engine::Callback<>> /*onEnough*/,
                                        engine::Callback<> /*onYes*/, std::string /*placement*/> {};
struct Add : engine::Signal<int, std::string /*placement*/> {};
struct DublonsRefresh : engine::Signal<int /*was*/, int /*is*/> {};
struct ShowOffer : engine::Signal<int, std::string /*placement*/, engine::Callback<> /*onBuy*/> {};
struct SubtractExtended : engine::Signal<const DublonSubtractValue&> {};

}  // namespace dublon

struct DublonSignals {
    using FromContainer = void;
    dublon::Subtract& DublonSubtract;
    dublon::DelayedSubtract& DublonDelayedSubtract;
    dublon::Add& DublonAdd;
    dublon::DublonsRefresh& Refresh;
    dublon::ShowOffer& ShowOffer;
    dublon::SubtractExtended& SubtractExtended;
};

}  // namespace money
