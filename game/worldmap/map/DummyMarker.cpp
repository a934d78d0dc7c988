#include "game/worldmap/map/DummyMarker.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/worldmap/map/LocationInteractionObject.h"

namespace worldmap {

engine::Vector3 MapMarkerInfo::WorldPosition() const { return Transform ? Transform->Position() : engine::Vector3(); }

}  // namespace worldmap

COMPONENT(worldmap::DummyMarker)
