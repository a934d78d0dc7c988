#include "game/markers/map/UidToMarkerDatabase.h"

#include "engine/core/Text.h"

namespace markers {

UidToMarkerPair UidToMarkerDatabase::Get(const std::string& resourceUid) const {
    for (const UidToMarkerPair& each : _values)
        if (engine::Lower(each.Uid) == engine::Lower(resourceUid)) return each;
    return {resourceUid, "Minimap_icon_dropcontainer", true};
}

}  // namespace markers

TABLE(markers::UidToMarkerDatabase, "UidToMarkerDatabase")
