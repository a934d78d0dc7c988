#pragma once
#include "engine/core/Life.h"

#include <string>

namespace offers {

// With what the windows of the shop are opened. The placement tells from where.
struct SubscriptionWindowValue {
    std::string Placement;
    engine::Callback<> OnEnd;
};
struct ProVersionBuyWindowValue {
    engine::Callback<> OnBuy;
    std::string Placement;
};

}  // namespace offers
