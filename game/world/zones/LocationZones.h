#pragma once
// The areas of the world, each with its places; above each place hangs an islet with a gate.

#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace world {

struct LocationInZone {
    std::string Location, Template;  // the islet's
    engine::Vector3 StartPosition;   // of the islet, seen from the raft, if nothing is in the way
    bool Locked = false;             // the gate has to be mended first
    FIELDS(Location, Template, StartPosition, Locked)
};

struct LocationZone {
    std::string Uid;
    std::string Name;  // a text's id
    std::vector<LocationInZone> Locations;
    FIELDS(Uid, Name, Locations)
};

class LocationZones final : public engine::Trackable {
public:
    FIELDS(_zones)
    const std::vector<LocationZone>& GetAll() const { return _zones; }  // the nearest first
    const LocationZone* Get(const std::string& zone) const;
    std::string GetZone(const std::string& location) const;         // empty when none has it
    LocationInZone GetLocation(const std::string& location) const;  // an open one when no zone has it

private:
    std::vector<LocationZone> _zones;
};

}  // namespace world
