#pragma once
#include "engine/core/Signal.h"
#include "game/building/interaction/EBuildingType.h"

#include <string>

namespace world {
class LocationInteractionObject;
}

namespace building {

// The component by which a placed piece is used.
struct IUiBuildingComponent {
    virtual ~IUiBuildingComponent() = default;
    virtual EBuildingType Type() const = 0;
    virtual std::string Building() const = 0;  // the row of its kind: a station's, an extractor's

    std::string Uid;  // of this very piece, given by who places it
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;  // its sign on the map, if it has one
    engine::Signal<> Disposed;                                                // the piece is going
};

}  // namespace building
