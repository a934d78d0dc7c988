#pragma once
#include "engine/core/Life.h"
#include "game/markers/compass/CompassIconType.h"

#include <vector>

namespace engine {
class Transform;
}

namespace markers {

// A thing that the compass shows.
struct CompassObject {
    CompassIconType Type{};
    engine::Ref<engine::Transform> Transform{};
    float MyAngle = 0;  // degrees, positive to the left of the player; 91 for all that lies further behind
    // Of a house: its containers, those that are still closed, and whether one of these is on the player's floor.
    int Count = 0, Closed = 0;
    bool IsOnMyFloor = false;
};

struct ICompassObjectsSource {
    virtual ~ICompassObjectsSource() = default;
    virtual std::vector<CompassObject> Get() const = 0;
};

}  // namespace markers
