#pragma once
#include "engine/container/Container.h"

#include <memory>

namespace engine {
class Clock;
}
namespace shop {
class AdvancedShopHelper;
class AdvancedShopIdolBuyer;
class AdvancedShopManager;
}  // namespace shop

namespace offers {

class TimeOfferSet;
class TimeOfferState;
class TimeOfferStates;

struct TimeOfferPurchaseServiceNeeds {
    using FromContainer = void;
    TimeOfferSet& _offers;
    const TimeOfferStates& _states;
    const engine::Clock& _clock;
    const shop::AdvancedShopHelper& _products;
    shop::AdvancedShopManager& _shop;
    shop::AdvancedShopIdolBuyer& _idolBuyer;
};

// Sells what a time offer holds, one payment at a time, and counts the purchases.
class TimeOfferPurchaseService final : public engine::Implements<>, TimeOfferPurchaseServiceNeeds {
public:
    explicit TimeOfferPurchaseService(TimeOfferPurchaseServiceNeeds needs) : TimeOfferPurchaseServiceNeeds(needs) {}
    void BuyOffer(const std::shared_ptr<TimeOfferState>& offer, engine::Callback<> onSuccess);
    void RemoveOffer(TimeOfferState& offer);  // one purchase less; after the last the offer leaves the screen

private:
    bool _isPaying = false;
};

}  // namespace offers
