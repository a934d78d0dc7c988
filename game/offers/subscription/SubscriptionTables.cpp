#include "game/offers/subscription/SubscriptionTables.h"

#include "engine/core/Find.h"

namespace offers {

const Subscription* SubscriptionsDataBase::Find(const std::string& uid) const {
    return engine::FindBy(_subscriptions, &Subscription::Uid, uid);
}

}  // namespace offers

TABLE(offers::SubscriptionsDataBase, "SubscriptionsDataBase")
TABLE(offers::SubscriptionRewardSettings, "SubscriptionRewardSettings")
TABLE(offers::SubscriptionUiSettings, "SubscriptionUiSettings")
