#include "game/world/places/MapLocationsProhibitedPlacesManager.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"

#include <algorithm>

namespace world {

void MapLocationsProhibitedPlacesManager::Create(const std::string& location) {
    Places->clear();
    for (const building::NewBuildKey key : engine::MembersOf<building::NewBuildKey>()) {
        if (engine::ToText(key) != location) continue;
        for (const building::NewBuildValue& piece : _pieces.GetAll(key)) {
            const auto* row = _constructions.Get(piece.Uid);
            Places->push_back({{piece.Position.x, 0, piece.Position.z}, row ? std::max(row->Size.x, row->Size.z) : 1});
        }
    }
}
bool MapLocationsProhibitedPlacesManager::IsPlaceProhibited(engine::Vector3 point) {
    return std::ranges::any_of(*Places, [&](const PositionWithSize& each) {
        const engine::Vector3 way = point - each.Position;
        return way.x * way.x + way.z * way.z < each.Size * each.Size;
    });
}

}  // namespace world

SERVICE(world::MapLocationsProhibitedPlacesManager)
