/*
 * Holds the shape of the saved record and the class that reads and writes it. The record is a list
 * of places, each with a list of its taken things, and it is searched by Location and then by
 * Unique.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace loot {

class FreeResComponentMarker;
class FreeResData;
class MapLocationTimeRespawnSaver;

struct FreeResourcesSaveValue {
    std::string Unique;  // its spot
    // Set by SaveCollected and cleared when the place respawns; false alone doesn't bring a thing
    // back while RespawnsLeft is 0.
    bool IsCollectd = false;
    int RespawnsLeft = 0;
    FIELDS(Unique, IsCollectd, RespawnsLeft)
    bool operator==(const FreeResourcesSaveValue&) const = default;
};
struct FreeResourcesLocationSaveValue {
    std::vector<FreeResourcesSaveValue> FreeRes;
    std::string Location;
    FIELDS(FreeRes, Location)
    bool operator==(const FreeResourcesLocationSaveValue&) const = default;
};

// Which single things were taken. What has no returns left never comes back.
class MapLocationFreeResourcesSaver final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<FreeResourcesLocationSaveValue>, "freeResources.data.locations">;
    // Also signs up for the respawn signal, so the object has to exist before a place respawns.
    MapLocationFreeResourcesSaver(Record data, FreeResData& table, MapLocationTimeRespawnSaver& respawn);
    void SaveCollected(const FreeResComponentMarker& thing);
    bool GetIsCollected(const std::string& location, const FreeResComponentMarker& thing) const;
    int GetRespawnsLeft(const std::string& location, const FreeResComponentMarker& thing) const;

private:
    // Null when the place or the thing has no entry. The pointer leads into _data, so don't keep
    // it across a change of the record.
    const FreeResourcesSaveValue* Find(const std::string& location, const FreeResComponentMarker& thing) const;
    Record _data;
    FreeResData& _table;
    MapLocationTimeRespawnSaver& _respawn;
};

}  // namespace loot
