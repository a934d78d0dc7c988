#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}
namespace markers {
class SceneMarkerSystem;
}
namespace world {
class LocationInteractionObject;
struct ILocationInteractionsProxy;
}  // namespace world

namespace loot {

// Makes what can be taken known to the map and the player's hands, and outlines it when he is near.
class NodeSigns final : public engine::Implements<> {
public:
    NodeSigns(markers::SceneMarkerSystem& markers, world::ILocationInteractionsProxy& interactions)
        : _markers(markers), _interactions(interactions) {}
    void Show(engine::SceneObject& thing, world::LocationInteractionObject* sign);
    void Hide(engine::SceneObject& thing, world::LocationInteractionObject* sign);  // the thing, too
    void Forget(engine::SceneObject& thing);

private:
    markers::SceneMarkerSystem& _markers;
    world::ILocationInteractionsProxy& _interactions;
};

}  // namespace loot
