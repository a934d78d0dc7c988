#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <optional>
#include <string>

namespace framework {
struct IDataService;
}

namespace world {

class LocationZones;

struct LocationTravelData {
    int TimesTravelled = 0;
    bool Repaired = false;
    FIELDS(TimesTravelled, Repaired)
};

// How often the player went down to each place, and whether its gate is whole.
class LocationTravelSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "location.travel";

    LocationTravelSaver(framework::IDataService& store, LocationZones& zones) : _store(store), _zones(zones) {}
    LocationTravelData Get(const std::string& location) const;  // without a record: as the zone's row has it
    void SetTravel(const std::string& location, int times);
    void SetRepair(const std::string& location, bool repaired);

private:
    void Save(const std::string& location, const LocationTravelData& data);
    framework::IDataService& _store;
    LocationZones& _zones;
};

}  // namespace world
