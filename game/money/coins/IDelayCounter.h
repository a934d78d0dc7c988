#pragma once
#include "engine/core/Fields.h"

namespace money {

ENUM(TypeDelayCounter, HardCurrency, SoftCurrency, Ferrite)

// What a number of the purse asks: the last change of its currency, handed out once.
struct IDelayCounter {
    virtual ~IDelayCounter() = default;
    virtual TypeDelayCounter Type() const = 0;
    virtual bool IsNeedCount() const = 0;
    virtual float GetOldValue() = 0;  // marks the change as shown
    virtual float GetNewValue() const = 0;
    virtual void Click() = 0;  // leads to where the currency is sold
};

}  // namespace money
