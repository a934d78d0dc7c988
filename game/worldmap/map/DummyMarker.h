#pragma once
#include "engine/scene/Component.h"
#include "game/worldmap/map/MapMarkerInfo.h"

namespace worldmap {

// What stands for a thing in the flat copy of the place from which the maps are drawn.
class DummyMarker : public engine::Component {
public:
    MapMarkerInfo Marker;
    engine::Vector2 RelativePosition;  // from the thing to the player, metres
};

}  // namespace worldmap
