#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Transform;
}

namespace world {

// Where one arrives in a place.
class LocationEnterPlace final : public engine::Component {
public:
    FIELDS(WatchPoint, RaftPlace, RotatePlayerToWatchPoint, PlayerStartPlace, IsConstant)
    engine::Ref<engine::Transform> WatchPoint;  // without it the player is neither put nor turned
    engine::Ref<engine::Transform> RaftPlace;   // where the raft hangs or stands, if not here
    bool RotatePlayerToWatchPoint = false, PlayerStartPlace = false;
    bool IsConstant = false;  // the raft comes here, wherever it was when it left
};

}  // namespace world
