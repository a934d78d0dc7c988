#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}
namespace markers {
class SceneMarkerSystem;
}
namespace worldmap {
struct ILocationInteractionsProxy;
class LocationInteractionObject;
}  // namespace worldmap

namespace loot {

// Makes what can be taken known to the map and the player's hands, and outlines it when he is near.
class NodeSigns final : public engine::Implements<> {
public:
    NodeSigns(markers::SceneMarkerSystem& markers, worldmap::ILocationInteractionsProxy& interactions)
        : _markers(markers), _interactions(interactions) {}
    void Show(engine::SceneObject& thing, worldmap::LocationInteractionObject* sign);
    void Hide(engine::SceneObject& thing, worldmap::LocationInteractionObject* sign);  // and the thing
    void Forget(engine::SceneObject& thing);

private:
    markers::SceneMarkerSystem& _markers;
    worldmap::ILocationInteractionsProxy& _interactions;
};

}  // namespace loot
