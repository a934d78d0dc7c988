#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace shop {

struct IButtonSelector;

// How the player pays for a slot, and what he has paid so far.
struct IPayout : engine::Trackable {
    using OnSuccess = engine::Callback<bool /*withDiscount*/>;
    using OnFail = engine::Callback<int /*how much is missing*/>;

    virtual ~IPayout() = default;
    virtual std::string Uid() const = 0;  // "TinPack.Hard"; the key under which it is remembered
    virtual bool IsAttentionRequired() const { return false; }
    virtual void Select(IButtonSelector& buttons) const = 0;  // shows its own button

    // Answers once, maybe later: whoever asks keeps the slot until then. What takes several videos stays silent until
    // the last.
    virtual void Pay(OnSuccess onSuccess, OnFail onFail) = 0;
    virtual void EndTransaction() {}  // when the product has been given
    virtual void OnShopUpdate() {}    // a new day begins

    engine::Signal<> OnUpdate;  // the card has to show another button
};

}  // namespace shop
