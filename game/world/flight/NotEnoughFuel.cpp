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
    if (OfferAlreadyStart() || _counter < HintsFirst || inFlight)
        _hint.Fire(chains::UsefulHintsType::Fuel);
    else
        _statisticsAdd.Fire(STATISTICS_KEY, 1);
    ++_counter;
}

}  // namespace world

SERVICE(world::NotEnoughFuel)
