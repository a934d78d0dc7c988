#pragma once
#include "game/framework/tables/Table.h"

#include <algorithm>
#include <string>
#include <vector>

namespace stations {

struct FuelValue {
    std::string ItemUid;
    int Time = 0;  // seconds of flight
    FIELDS(ItemUid, Time)
};

// What burns, and what the flight takes.
class FuelSettings final : public framework::DownloadableScriptableObject {
public:
    // The energy of forward flight.
    int MAXEnergy = 300, EnergyPerClick = 0, EnergyPerSecond = 0;
    int CostHint = 0;  // of a full tank, in dublons
    void Describe(engine::Fields& fields) {
        engine::DescribeFields(fields, "max, MAXEnergy, EnergyPerClick, EnergyPerSecond, CostHint, res", _max,
                               MAXEnergy, EnergyPerClick, EnergyPerSecond, CostHint, _res);
    }

    int GetMaxFuel() const { return _max; }  // of the burner as built
    const std::vector<FuelValue>& GetAll() const { return _res; }
    int GetFuel(const std::string& item) const {
        const auto found = std::find_if(_res.begin(), _res.end(), [&](auto& each) { return each.ItemUid == item; });
        return found == _res.end() ? 0 : found->Time;
    }

private:
    int _max = 0;
    std::vector<FuelValue> _res;
};

}  // namespace stations
