#include "game/offers/timeoffers/TimeOfferPurchaseService.h"

#include "engine/container/Service.h"
#include "game/offers/timeoffers/TimeOfferSet.h"

namespace offers {

void TimeOfferPurchaseService::BuyOffer(const std::shared_ptr<TimeOfferState>& /*offer*/,
                                        engine::Callback<> /*onSuccess*/) {}
void TimeOfferPurchaseService::RemoveOffer(TimeOfferState& offer) {
    offer.ObservableLimit = *offer.ObservableLimit - 1;
    if (*offer.ObservableLimit < 1) _offers.RemoveOffer(offer);
}

}  // namespace offers

STAND_IN(offers::TimeOfferPurchaseService)
