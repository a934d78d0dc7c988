#include "game/offers/timeoffers/TimeOfferSet.h"

#include "engine/container/Service.h"
#include "game/offers/timeoffers/TimeOfferStates.h"

#include <algorithm>

namespace offers {
namespace {

auto Is(const std::string& uid) {
    return [uid](const TimeOfferSet::Offer& each) { return each->Settings.Uid == uid; };
}

}  // namespace

void TimeOfferSet::AddOffer(const Offer& offer) {
    if (std::ranges::any_of(_offers, Is(offer->Settings.Uid))) return;
    _offers.push_back(offer);
    OnAddOffer.Fire(offer);
}
void TimeOfferSet::RemoveOffer(const TimeOfferState& offer) {
    const auto found = std::ranges::find_if(_offers, Is(offer.Settings.Uid));
    if (found == _offers.end()) return;
    const Offer gone = *found;
    _offers.erase(found);
    if (*CurrentOffer == gone) _offers.empty() ? CurrentOffer.Set(nullptr) : SetCurrent(_offers.front()->Settings.Uid);
    OnRemoveOffer.Fire(gone);
}
bool TimeOfferSet::ContainsOffer(const std::string& uid) const { return std::ranges::any_of(_offers, Is(uid)); }
void TimeOfferSet::SetCurrent(const std::string& uid) {
    const auto found = std::ranges::find_if(_offers, Is(uid));
    if (found == _offers.end()) return;
    ++(*found)->ImpressionCounter;
    _states.Save();
    CurrentOffer = *found;
}
bool TimeOfferSet::IsShownFor(const std::string& event) const {
    return std::ranges::any_of(_offers, [&](const Offer& each) {
        return !each->Settings.StartConditions.empty() && each->Settings.StartConditions.front() == event;
    });
}

}  // namespace offers

SERVICE(offers::TimeOfferSet)
