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
    const std::vector<Offer>& Offers() const { return _offers; }
    bool IsShownFor(const std::string& event) const;  // the first event that starts it

    engine::Signal<const Offer&> OnAddOffer, OnRemoveOffer;

private:
    std::vector<Offer> _offers;
};

}  // namespace offers
