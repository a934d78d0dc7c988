#include "game/world/places/LocationInteractionObject.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/loot/nodes/ResComponentMarker.h"

namespace world {

LocationInteractionObject& LocationInteractionObject::AddTo(engine::SceneObject& object, std::string uid,
                                                            world::MapMarkerType type) {
    auto& added = object.Add<LocationInteractionObject>();
    added._uid = std::move(uid);
    added._mapMarkerType = type;
    return added;
}

void LocationInteractionObject::SetMapMarkerType(world::MapMarkerType type) {
    _mapMarkerType = type;
    _onRefresh.Fire();
}
void LocationInteractionObject::SetResComponentMarker(loot::ResComponentMarker* marker) {
    _resComponentMarker = marker;
}

}  // namespace world

COMPONENT(world::LocationInteractionObject)
