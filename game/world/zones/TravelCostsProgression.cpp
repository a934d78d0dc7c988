#include "game/world/zones/TravelCostsProgression.h"

#include "engine/core/Find.h"

namespace world {

// The thresholds may stand in any order.
int TravelCosts::GetCosts(int timesUsed) const {
    const CostsThreshold *next = nullptr, *last = nullptr;
    for (const CostsThreshold& each : Thresholds) {
        if (each.UseTimes >= timesUsed && (!next || each.UseTimes < next->UseTimes)) next = &each;
        if (!last || each.UseTimes > last->UseTimes) last = &each;
    }
    return next ? next->Cost : last ? last->Cost : 0;
}
int TravelCostsProgression::GetCostFor(const std::string& location, int timesUsed) const {
    const TravelCosts* own = engine::FindBy(_costs, &TravelCosts::Location, location);
    return (own ? *own : _default).GetCosts(timesUsed);
}

}  // namespace world

TABLE(world::TravelCostsProgression, "TravelCostsProgression")
