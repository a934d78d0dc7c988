#pragma once
#include "game/framework/tables/Table.h"

namespace worldmap {

// How big the small map is, and what it shows. A map unit is one of the flat copy of a place.
class HudMapSettings final : public engine::Trackable {
public:
    FIELDS(_worldUnitScale, _radiusInWorldUnits, _minimapRadiusInPixels)
    int WorldUnitScale() const { return _worldUnitScale; }  // metres to a map unit
    float RadiusInWorldUnits() const { return _radiusInWorldUnits; }
    int MinimapRadiusInPixels() const { return _minimapRadiusInPixels; }
    float PixelsPerWorldUnit() const { return float(_minimapRadiusInPixels) / _radiusInWorldUnits; }
    float ScaledRadius() const { return _radiusInWorldUnits / float(_worldUnitScale); }

private:
    int _worldUnitScale = 25;
    float _radiusInWorldUnits = 20;
    int _minimapRadiusInPixels = 115;
};

}  // namespace worldmap
