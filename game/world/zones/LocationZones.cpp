#include "game/world/zones/LocationZones.h"

#include "game/framework/tables/Table.h"

namespace world {

const LocationZone* LocationZones::Get(const std::string& zone) const {
    for (const LocationZone& each : _zones)
        if (each.Uid == zone) return &each;
    return nullptr;
}
std::string LocationZones::GetZone(const std::string& location) const {
    for (const LocationZone& zone : _zones)
        for (const LocationInZone& each : zone.Locations)
            if (each.Location == location) return zone.Uid;
    return "";
}
LocationInZone LocationZones::GetLocation(const std::string& location) const {
    for (const LocationZone& zone : _zones)
        for (const LocationInZone& each : zone.Locations)
            if (each.Location == location) return each;
    return {};
}

}  // namespace world

TABLE(world::LocationZones, "LocationZones")
