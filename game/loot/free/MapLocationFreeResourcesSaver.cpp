/*
 * Keeps the record of taken things, place by place, and answers whether a thing is gone and how
 * many returns it has. A thing is found by its place and by the unique text that
 * DropGeneratorSaver makes from its object. SaveCollected writes an entry and activates the
 * respawn of the place, whose signal later comes back to the constructor's listener and clears the
 * taken marks.
 */
#include "game/loot/free/MapLocationFreeResourcesSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/free/FreeResData.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"

namespace loot {

using Place = FreeResourcesLocationSaveValue;
using Thing = FreeResourcesSaveValue;

MapLocationFreeResourcesSaver::MapLocationFreeResourcesSaver(Record data, FreeResData& table,
                                                             MapLocationTimeRespawnSaver& respawn)
    : _data(data), _table(table), _respawn(respawn) {
    // Only IsCollectd is cleared. An entry with no returns left still counts as collected in
    // GetIsCollected, so it stays gone. Places without an entry are skipped, and the record is
    // saved once after them all.
    _respawn.Listen({this, [this](const std::vector<std::string>& locations) {
                         for (const std::string& each : locations)
                             if (Place* place = engine::FindBy(*_data, &Place::Location, each))
                                 for (Thing& thing : place->FreeRes) thing.IsCollectd = false;
                         _data.Save();
                     }});
}

const Thing* MapLocationFreeResourcesSaver::Find(const std::string& location,
                                                 const FreeResComponentMarker& thing) const {
    const Place* place = engine::FindBy(*_data, &Place::Location, location);
    return place
               ? engine::FindBy(place->FreeRes, &Thing::Unique, DropGeneratorSaver::GetComponentUnique(thing.Object()))
               : nullptr;
}
bool MapLocationFreeResourcesSaver::GetIsCollected(const std::string& location,
                                                   const FreeResComponentMarker& thing) const {
    const Thing* known = Find(location, thing);
    // A thing without an entry was not taken. One with an entry needs both a cleared mark and
    // returns left to be there.
    return known && (known->IsCollectd || !known->RespawnsLeft);
}
// In a place where nothing was taken yet nothing returns: that is how story things stay single.
int MapLocationFreeResourcesSaver::GetRespawnsLeft(const std::string& location,
                                                   const FreeResComponentMarker& thing) const {
    if (!engine::FindBy(*_data, &Place::Location, location)) return 0;
    // The saved count goes before the table's, so a later change of RespawnCount doesn't reach
    // things that have an entry.
    if (const Thing* known = Find(location, thing)) return known->RespawnsLeft;
    const FreeResDataValue* row = _table.Get(thing.Uid);
    return row ? row->RespawnCount : 0;
}

void MapLocationFreeResourcesSaver::SaveCollected(const FreeResComponentMarker& thing) {
    Place& place = engine::FindOrAdd(*_data, &Place::Location, thing.Location);
    Thing& known =
        engine::FindOrAdd(place.FreeRes, &Thing::Unique, DropGeneratorSaver::GetComponentUnique(thing.Object()));
    // The count comes from the marker. With a RespawnCount of 3, a thing armed before its place
    // had an entry carries 0 and is gone for good; one armed afterwards carries 3.
    known.IsCollectd = true, known.RespawnsLeft = thing.RespawnsLeft;
    _respawn.Activate(thing.Location);
    _data.Save();
}

}  // namespace loot

SERVICE(loot::MapLocationFreeResourcesSaver)
