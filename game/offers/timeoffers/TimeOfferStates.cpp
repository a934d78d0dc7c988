#include "game/offers/timeoffers/TimeOfferStates.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"

#include <algorithm>

namespace offers {

TimeOfferStates::TimeOfferStates(app::SavedRecord<TimeOffersVo, "timeOffers"> vo, const TimeOfferSettingsData& data)
    : _vo(std::move(vo)) {
    for (const TimeOfferSettings& row : data.Offers()) {
        TimeOfferState& offer = *_offers.emplace_back(std::make_shared<TimeOfferState>(row));
        const TimeOfferVo* saved = engine::FindBy(_vo->OffersVo, &TimeOfferVo::Uid, row.Uid);
        if (!saved) continue;
        offer.StartShowTick = saved->StartShowTick;
        offer.StartCooldownTick = saved->StartCooldownTick;
        offer.ShowCounter = saved->ShowCounter;
        offer.ImpressionCounter = saved->ImpressionCounter;
        offer.ObservableLimit = saved->Limit;
    }
}

TimeOfferStates::Offer TimeOfferStates::GetOfferStateByStartCondition(const std::string& event) const {
    const auto found = std::ranges::find_if(
        _offers, [&](const Offer& each) { return std::ranges::count(each->Settings.StartConditions, event) > 0; });
    return found == _offers.end() ? nullptr : *found;
}
bool TimeOfferStates::HasOrHadOffer(const std::string& uid) const {
    return std::ranges::any_of(
        _offers, [&](const Offer& each) { return each->Settings.Uid == uid && each->StartShowTick != 0; });
}

void TimeOfferStates::Save() const {
    _vo->OffersVo.clear();
    for (const Offer& each : _offers)
        _vo->OffersVo.push_back({.Uid = each->Settings.Uid,
                                 .StartShowTick = each->StartShowTick,
                                 .StartCooldownTick = each->StartCooldownTick,
                                 .ShowCounter = each->ShowCounter,
                                 .Limit = each->ObservableLimit,
                                 .ImpressionCounter = each->ImpressionCounter});
    _vo.Save();
}

}  // namespace offers

TABLE(offers::TimeOfferSettingsData, "TimeOfferSettingsData")
SERVICE(offers::TimeOfferStates)
