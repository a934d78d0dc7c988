#pragma once
#include "engine/container/Container.h"

#include <memory>

namespace offers {

class TimeOfferSet;
class TimeOfferState;

// Counts what is bought of an offer. It isn't saved yet.
class TimeOfferPurchaseService final : public engine::Implements<> {
public:
    explicit TimeOfferPurchaseService(TimeOfferSet& offers) : _offers(offers) {}
    void BuyOffer(const std::shared_ptr<TimeOfferState>& offer, engine::Callback<> onSuccess);  // nothing is sold yet
    void RemoveOffer(TimeOfferState& offer);  // one purchase less; after the last the offer leaves the screen

private:
    TimeOfferSet& _offers;
};

}  // namespace offers
