#pragma once
#include "engine/container/Container.h"

namespace engine {
class Transform;
}

namespace worldmap {

class DummyMarker;

// The small map.
class MapPanelManager final : public engine::Implements<> {
public:
    void ShowMinimap() {}
    void HideMinimap() {}
    void InitializeMapPlayerPos(engine::Transform& /*player*/) {}
    void UpdateMapDisplay(engine::Transform& /*player*/) {}  // each frame
    void AddQuestMarker(DummyMarker&) {}
    void AddGenericMarker(DummyMarker&) {}  // it came near, perhaps not for the first time
    void ClearMap() {}
};

}  // namespace worldmap
