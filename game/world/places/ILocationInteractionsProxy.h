#pragma once
#include "engine/core/Signal.h"

namespace world {

class LocationInteractionObject;

struct LocationInteractionObjectState {
    LocationInteractionObject& Lio;
    bool Active;
};

// The way of every object onto the map and into the player's reach.
struct ILocationInteractionsProxy {
    virtual ~ILocationInteractionsProxy() = default;
    virtual const engine::Signal<const LocationInteractionObjectState&>& OnAdd() const = 0;
    virtual void Add(LocationInteractionObject& object, bool active) = 0;  // not active: hidden for now
};

}  // namespace world
