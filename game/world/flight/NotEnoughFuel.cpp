#include "game/world/flight/NotEnoughFuel.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/quests/core/ModernQuestBlockService.h"

namespace world {

bool NotEnoughFuel::OfferAlreadyStart() const { return _offers.IsShownFor(STATISTICS_KEY); }
void NotEnoughFuel::NotEnoughNow(bool inFlight) {
    if (!quests::ModernQuestBlockService::CanShowFuelOffer()) return;
    const bool mayBeOffered = !OfferAlreadyStart() && _counter >= HintsFirst && !inFlight;
    ++_counter;
    if (mayBeOffered) _statisticsAdd.Fire(STATISTICS_KEY, 1);
    if (!mayBeOffered || !OfferAlreadyStart())
        _hint.Fire(chains::UsefulHintsType::Fuel);  // the offer may rest, or be sold out
}

}  // namespace world

SERVICE(world::NotEnoughFuel)
