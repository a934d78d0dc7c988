#include "engine/container/Service.h"
#include "game/world/places/MapLocationLaddersManager.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"
#include "game/world/places/PlaceChecker.h"
#include "game/world/places/TerrainQualitySetter.h"

#include <algorithm>

namespace world {

bool MapLocationsProhibitedPlacesManager::IsPlaceProhibited(engine::Vector3 point) {
    return std::any_of(Places->begin(), Places->end(), [&](const PositionWithSize& each) {
        const engine::Vector3 way = point - each.Position;
        return way.x * way.x + way.z * way.z < each.Size * each.Size;
    });
}

}  // namespace world

STAND_IN(world::MapLocationLaddersManager)
STAND_IN(world::MapLocationsProhibitedPlacesManager)
STAND_IN(world::PlaceChecker)
STAND_IN(world::TerrainQualitySetter)
