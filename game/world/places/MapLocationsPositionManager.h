#pragma once
#include "engine/container/Container.h"

namespace world {

// Where raft and player are in the present place.
class MapLocationsPositionManager final : public engine::Implements<> {
public:
    void ResetPosition() {}  // back to the start place
};

}  // namespace world
