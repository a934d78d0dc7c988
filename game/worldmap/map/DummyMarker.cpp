#include "game/worldmap/map/DummyMarker.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/world/places/LocationInteractionObject.h"

namespace worldmap {

engine::Vector3 MapMarkerInfo::WorldPosition() const { return Transform ? Transform->Position() : engine::Vector3(); }

DummyMarkerTriggerCommand* DummyMarker::CommandOf(const engine::FlatCollider& area) {
    const std::string& tag = area.Object().Tag();
    if (tag == DummyMapTag::DUMMY_PLAYER) return &RadarRadius;
    if (tag == DummyMapTag::DUMMY_TOOL_USE_AREA) return &ToolUseRadius;
    return tag == DummyMapTag::DUMMY_SEMI_AUTO_PICKUP_AREA ? &SemiAutoPickUpRadius : nullptr;
}
void DummyMarker::OnFlatEnter(engine::FlatCollider& area) {
    if (auto* command = CommandOf(area)) command->OnEnter.Fire(*this);
}
void DummyMarker::OnFlatLeave(engine::FlatCollider& area) {
    if (auto* command = CommandOf(area)) command->OnExit.Fire(*this);
}

}  // namespace worldmap

COMPONENT(worldmap::DummyMarker)
