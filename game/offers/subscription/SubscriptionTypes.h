#pragma once
#include "engine/core/Fields.h"

namespace offers {

ENUM(ESubscriptionPeriod, Week, Month, Year, Week2, Year2)  // a row each of SubscriptionsDataBase

// From where a window that sells the subscription was opened; ShopSubscriptionWindowManager is opened with one.
ENUM(ESubscriptionType, first_time, second_time, from_shop, from_gunfight, from_map)
// What the player did in that window.
ENUM(ESubscriptionEvent, impression, closed, click = 3, confirmed)

}  // namespace offers
