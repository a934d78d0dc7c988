#pragma once
#include "engine/core/Life.h"

#include <string>

namespace offers {

// What the windows that sell the subscription and the pro version are opened with. The placement tells from where.
struct SubscriptionWindowValue {
    std::string Placement;
    engine::Callback<> OnEnd;
};
struct ProVersionBuyWindowValue {
    engine::Callback<> OnBuy;
    std::string Placement;
};

}  // namespace offers
