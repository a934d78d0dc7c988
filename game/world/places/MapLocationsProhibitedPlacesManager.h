#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace building {
class NewBuildData;
class NewConstructions;
}  // namespace building

namespace world {

// The ground that the player's buildings take: nothing may appear there.
class MapLocationsProhibitedPlacesManager final : public engine::Implements<> {
public:
    struct PositionWithSize {
        engine::Vector3 Position;
        float Size = 0;  // the radius
    };
    static inline engine::Global<std::vector<PositionWithSize>> Places{{}, engine::Renew::WithScene};
    static bool IsPlaceProhibited(engine::Vector3 point);  // at any height

    MapLocationsProhibitedPlacesManager(building::NewBuildData& pieces, building::NewConstructions& constructions)
        : _pieces(pieces), _constructions(constructions) {}
    void Create(const std::string& location);  // none in places where he can't build

private:
    building::NewBuildData& _pieces;
    building::NewConstructions& _constructions;
};

}  // namespace world
