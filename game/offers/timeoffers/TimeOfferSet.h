#pragma once
#include "engine/container/Container.h"
#include "game/offers/timeoffers/TimeOfferState.h"

#include <memory>
#include <string>
#include <vector>

namespace offers {

class TimeOfferStates;

// The offers that last for a time and are on the screen now.
class TimeOfferSet final : public engine::Implements<> {
public:
    explicit TimeOfferSet(const TimeOfferStates& states) : _states(states) {}
    using Offer = std::shared_ptr<TimeOfferState>;
    void AddOffer(const Offer& offer);
    void RemoveOffer(const TimeOfferState& offer);  // if it was the current one, another becomes that
    bool ContainsOffer(const std::string& uid) const;
    void SetCurrent(const std::string& uid);  // the offer that its window shows
    const std::vector<Offer>& Offers() const { return _offers; }
    bool IsShownFor(const std::string& event) const;  // an offer that names this event first is on the screen

    engine::Signal<const Offer&> OnAddOffer, OnRemoveOffer;
    engine::Value<Offer> CurrentOffer;  // none without offers

private:
    const TimeOfferStates& _states;
    std::vector<Offer> _offers;
};

}  // namespace offers
