#pragma once
#include "engine/container/Container.h"
#include "game/world/places/ILocationInteractionsProxy.h"

namespace world {

class LocationInteractionsProxy final : public engine::Implements<ILocationInteractionsProxy> {
public:
    const engine::Signal<const LocationInteractionObjectState&>& OnAdd() const override { return _onAdd; }
    void Add(LocationInteractionObject& object, bool active) override { _onAdd.Fire({object, active}); }

private:
    engine::Signal<const LocationInteractionObjectState&> _onAdd;
};

}  // namespace world
