#pragma once
#include "game/world/flight/TurnSwitcher.h"

namespace world {

// Whether a kind of lever can be used now. One without a condition always can.
struct ISwitcherCondition {
    virtual ~ISwitcherCondition() = default;
    virtual TypeSwitchers Type() const = 0;
    virtual bool IsEnabled(bool withAlert) = 0;
};

}  // namespace world
