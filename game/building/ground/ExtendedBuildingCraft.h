#pragma once
#include "engine/core/Signal.h"

#include <functional>
#include <string>

namespace building {

struct ExtendedBuildingCraftValue {
    std::string BuildingUid;
    engine::Callback<> OnBuildSuccessful;  // pays for the craft
    std::function<bool()> CanPay;
};
// Something for the ground was crafted: the player places it now.
struct ExtendedBuildingCraft : engine::Signal<ExtendedBuildingCraftValue> {};

}  // namespace building
