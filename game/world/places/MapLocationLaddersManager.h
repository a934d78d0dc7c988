#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}
namespace markers {
class SceneMarkerSystem;
}

namespace world {

class AutoLadderManager;
class MapLocationLadder;

// Marks the ladders of a place; a tap on a mark leads up.
class MapLocationLaddersManager final : public engine::Implements<> {
public:
    MapLocationLaddersManager(markers::SceneMarkerSystem& markers, AutoLadderManager& autoLadder)
        : _markers(markers), _autoLadder(autoLadder) {}
    void CreateMarkers(engine::SceneObject& root);

private:
    void OnClick(MapLocationLadder& ladder);
    markers::SceneMarkerSystem& _markers;
    AutoLadderManager& _autoLadder;
};

}  // namespace world
