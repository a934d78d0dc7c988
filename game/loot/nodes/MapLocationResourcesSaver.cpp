#include "game/loot/nodes/MapLocationResourcesSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/nodes/GardenbedObjectsData.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"

namespace loot {

using Place = MapLocationResourcesSaveLocationValue;
using Node = MapLocationResourcesSaveValue;

MapLocationResourcesSaver::MapLocationResourcesSaver(Record data, GardenbedObjectsData& objects,
                                                     MapLocationTimeRespawnSaver& respawn)
    : _data(data), _objects(objects), _respawn(respawn) {
    _respawn.Listen({this, [this](const std::vector<std::string>& locations) {
                         for (const std::string& each : locations)
                             if (Place* place = engine::FindBy(*_data, &Place::Location, each)) place->Res.clear();
                         _data.Save();
                     }});
}

int MapLocationResourcesSaver::GetBlowCount(const std::string& location, const ResComponentMarker& node) const {
    if (const Place* place = engine::FindBy(*_data, &Place::Location, location))
        if (const Node* known =
                engine::FindBy(place->Res, &Node::Unique, DropGeneratorSaver::GetComponentUnique(node.Object())))
            return known->Blow;
    const GardenbedObject* row = _objects.Get(node.Uid);
    return row ? row->Quantity : 0;
}

void MapLocationResourcesSaver::SaveChanges(const std::string& location, const ResComponentMarker& node, int blows) {
    Place& place = engine::FindOrAdd(*_data, &Place::Location, location);
    engine::FindOrAdd(place.Res, &Node::Unique, DropGeneratorSaver::GetComponentUnique(node.Object())).Blow = blows;
    _respawn.Activate(location);
    _data.Save();
}

}  // namespace loot

SERVICE(loot::MapLocationResourcesSaver)
