#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Transform;
}

namespace world {

// Where one arrives in a place.
class LocationEnterPlace final : public engine::Component {
public:
    FIELDS(WatchPoint, RotatePlayerToWatchPoint, PlayerStartPlace, IsConstant)
    engine::Ref<engine::Transform> WatchPoint;  // without it the player is neither put nor turned
    bool RotatePlayerToWatchPoint = false, PlayerStartPlace = false;
    bool IsConstant = false;  // whatever the raft's last place here was
};

}  // namespace world
