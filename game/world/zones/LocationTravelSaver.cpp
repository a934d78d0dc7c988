#include "game/world/zones/LocationTravelSaver.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/zones/LocationZones.h"

namespace world {

static std::string KeyOf(const std::string& location) { return LocationTravelSaver::SAVE_KEY + ("." + location); }

LocationTravelData LocationTravelSaver::Get(const std::string& location) const {
    return _store.GetObject(KeyOf(location), LocationTravelData{.Repaired = !_zones.GetLocation(location).Locked});
}
void LocationTravelSaver::SetTravel(const std::string& location, int times) {
    LocationTravelData data = Get(location);
    data.TimesTravelled = times;
    Save(location, data);
}
void LocationTravelSaver::SetRepair(const std::string& location, bool repaired) {
    LocationTravelData data = Get(location);
    data.Repaired = repaired;
    Save(location, data);
}
void LocationTravelSaver::Save(const std::string& location, const LocationTravelData& data) {
    _store.SetObject(KeyOf(location), data);
    _store.Save();
}

}  // namespace world

SERVICE(world::LocationTravelSaver)
