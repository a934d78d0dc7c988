#pragma once
#include "engine/container/Container.h"

namespace app {
struct StatisticsAdd;
}
namespace chains {
struct UsefulHintsShow;
}
namespace offers {
class TimeOfferSet;
}

namespace world {

// Whoever finds that fuel lacks tells it here. At first that brings a hint, later an offer.
class NotEnoughFuel final : public engine::Implements<> {
public:
    static constexpr const char* STATISTICS_KEY = "open.FlyEverywhere.offer";

    NotEnoughFuel(chains::UsefulHintsShow& hint, app::StatisticsAdd& statisticsAdd, offers::TimeOfferSet& offers)
        : _hint(hint), _statisticsAdd(statisticsAdd), _offers(offers) {}
    void NotEnoughNow(bool inFlight);
    bool OfferAlreadyStart() const;  // the offer is on the screen

private:
    static constexpr int HintsFirst = 2;
    chains::UsefulHintsShow& _hint;
    app::StatisticsAdd& _statisticsAdd;
    offers::TimeOfferSet& _offers;
    int _counter = 0;
};

}  // namespace world
