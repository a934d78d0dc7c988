#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

namespace gunfight {

struct GunFightAddHealthSignal : engine::Signal<int> {};

struct IGunFightHealth {
    virtual ~IGunFightHealth() = default;
    virtual void ListenChangeHealth(engine::Callback<float /*now*/, float /*at most*/> onChange) = 0;
    virtual void ListenDamagePosition(engine::Callback<float /*damage*/, engine::Vector3 /*from where*/> onDamage) = 0;
    virtual float GetCurrentHealth() const = 0;
    virtual float GetMaxHealth() const = 0;
};

}  // namespace gunfight
