#pragma once
#include "engine/container/Container.h"

namespace world {

// Told each time that fuel lacks: a hint at first, later an offer.
class NotEnoughFuel final : public engine::Implements<> {
public:
    void NotEnoughNow(bool /*inFlight*/) {}
    bool OfferAlreadyStart() const { return false; }
};

}  // namespace world
