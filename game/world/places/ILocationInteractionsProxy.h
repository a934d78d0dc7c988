#pragma once
#include "engine/core/Signal.h"

namespace world {

class LocationInteractionObject;

struct LocationInteractionObjectState {
    LocationInteractionObject& Lio;
    bool Active;
};

// Every object that the map shows, or that the player can use, is reported here.
struct ILocationInteractionsProxy {
    virtual ~ILocationInteractionsProxy() = default;
    virtual const engine::Signal<const LocationInteractionObjectState&>& OnAdd() const = 0;
    virtual void Add(LocationInteractionObject& object, bool active) = 0;  // not active: hidden for now
};

}  // namespace world
