#include "game/worldmap/map/LocationInteractionObject.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/loot/nodes/ResComponentMarker.h"

namespace worldmap {

LocationInteractionObject& LocationInteractionObject::AddTo(engine::SceneObject& object, std::string uid,
                                                            worldmap::MapMarkerType type) {
    auto& added = object.Add<LocationInteractionObject>();
    added._uid = std::move(uid);
    added._mapMarkerType = type;
    return added;
}

void LocationInteractionObject::SetMapMarkerType(worldmap::MapMarkerType type) {
    _mapMarkerType = type;
    _onRefresh.Fire();
}
void LocationInteractionObject::SetResComponentMarker(loot::ResComponentMarker* marker) {
    _resComponentMarker = marker;
}
void LocationInteractionObject::SetToolTarget(actions::ToolTarget* target) { _toolTarget = target; }

}  // namespace worldmap

COMPONENT(worldmap::LocationInteractionObject)
