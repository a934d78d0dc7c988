#pragma once
#include "engine/scene/Component.h"

namespace world {

struct MapLocationDestroyed;
struct MapLocationLoad;

// The land below the raft while no place is there.
class EmptyLand final : public engine::Component {
public:
    void Inject(MapLocationLoad& load, MapLocationDestroyed& destroyed);
};

}  // namespace world
