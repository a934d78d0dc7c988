#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace loot {

class GardenbedObjectsData;
class MapLocationTimeRespawnSaver;
class ResComponentMarker;

struct MapLocationResourcesSaveValue {
    std::string Unique;  // the node's spot
    int Blow = 0;        // left
    FIELDS(Unique, Blow)
    bool operator==(const MapLocationResourcesSaveValue&) const = default;
};
struct MapLocationResourcesSaveLocationValue {
    std::string Location;
    std::vector<MapLocationResourcesSaveValue> Res;
    FIELDS(Location, Res)
    bool operator==(const MapLocationResourcesSaveLocationValue&) const = default;
};

// The blows left in each node that was struck, until its place has grown again.
class MapLocationResourcesSaver final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<MapLocationResourcesSaveLocationValue>, "resources.data.locations">;
    MapLocationResourcesSaver(Record data, GardenbedObjectsData& objects, MapLocationTimeRespawnSaver& respawn);
    int GetBlowCount(const std::string& location, const ResComponentMarker& node) const;
    void SaveChanges(const std::string& location, const ResComponentMarker& node, int blows);

private:
    Record _data;
    GardenbedObjectsData& _objects;
    MapLocationTimeRespawnSaver& _respawn;
};

}  // namespace loot
