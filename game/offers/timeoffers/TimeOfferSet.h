#pragma once
#include "engine/container/Container.h"
#include "game/offers/timeoffers/TimeOfferState.h"

#include <memory>
#include <string>
#include <vector>

namespace offers {

// The offers that last for a time and are on the screen now. Nothing starts one yet.
class TimeOfferSet final : public engine::Implements<> {
public:
    using Offer = std::shared_ptr<TimeOfferState>;
    void AddOffer(const Offer& offer);
    void RemoveOffer(const TimeOfferState& offer);
    bool ContainsOffer(const std::string& uid) const;
    void SetCurrent(const std::string& uid);  // an offer on the screen becomes the one that is looked at
    void ClearCurrent() { CurrentOffer = nullptr; }
    const std::vector<Offer>& Offers() const { return _offers; }
    bool IsShownFor(const std::string& event) const;  // the first event that starts it

    engine::Signal<const Offer&> OnAddOffer, OnRemoveOffer;
    engine::Value<Offer> CurrentOffer;  // none without offers

private:
    std::vector<Offer> _offers;
};

}  // namespace offers
