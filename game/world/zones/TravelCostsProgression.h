#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace world {

struct CostsThreshold {
    int UseTimes = 0;  // up to so many trips made before
    int Cost = 0;      // craft stamina
    FIELDS(UseTimes, Cost)
};
struct TravelCosts {
    std::string Location;
    std::vector<CostsThreshold> Thresholds;  // the last one holds for all later trips
    FIELDS(Location, Thresholds)
    int GetCosts(int timesUsed) const;
};

// What the next trip to a place costs, by the trips made.
class TravelCostsProgression final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_restorePricePerStamina, _restorePortion, _default, _costs)
    int RestorePricePerStamina() const { return _restorePricePerStamina; }
    int RestorePortion() const { return _restorePortion; }
    int GetCostFor(const std::string& location, int timesUsed) const;

private:
    int _restorePricePerStamina = 0, _restorePortion = 0;
    TravelCosts _default;  // of places without a row
    std::vector<TravelCosts> _costs;
};

}  // namespace world
