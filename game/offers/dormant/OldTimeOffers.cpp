#include "game/offers/dormant/OldTimeOffers.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/time/TimeProviders.h"

namespace offers {

const TimeOfferGraphic* TimeOffersGraphics::Get(const std::string& uid) const {
    const TimeOfferGraphic* own = engine::FindBy(_data, &TimeOfferGraphic::ShopUid, uid);
    return own || _data.empty() ? own : &_data.front();
}

std::int64_t TimeOfferHelper::GetRemainingTime(const TimeOffer& offer) const {
    return offer.ActivateTime + offer.Duration * 60 * framework::BaseTimeProvider::TicksPerSecond - _time.GetTicks();
}

void TimeOfferIconPanel::Set(const TimeOffer& offer, std::int64_t remaining) {
    _button->SetIcon(offer.Icon);
    _button->SetTime(remaining);
}

}  // namespace offers

TABLE(offers::TimeOffersData, "TimeOffersData")
TABLE(offers::TimeOffersGraphics, "TimeOffersGraphics")
SERVICE(offers::TimeOfferHelper)
COMPONENT(offers::TimeOfferIconPanel)
