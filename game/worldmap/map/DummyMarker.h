#pragma once
#include "engine/physics/Flat.h"
#include "engine/time/Value.h"
#include "game/worldmap/map/MapMarkerInfo.h"

#include <string_view>

namespace worldmap {

class DummyMarker;

// A marker comes into one of the areas around the player, and leaves it.
struct DummyMarkerTriggerCommand {
    engine::Stream<DummyMarker&> OnEnter, OnExit;
};

// The areas' tags.
struct DummyMapTag {
    static constexpr std::string_view DUMMY_PLAYER = "DummyPlayerMarker";
    static constexpr std::string_view DUMMY_TOOL_USE_AREA = "DummyToolUseArea";
    static constexpr std::string_view DUMMY_SEMI_AUTO_PICKUP_AREA = "SemiAutoPickUpArea";
};

// What stands for a thing in the flat copy of the place from which the maps are drawn.
class DummyMarker final : public engine::Component, public engine::IFlatTouch {
public:
    MapMarkerInfo Marker;
    DummyMarkerTriggerCommand RadarRadius, ToolUseRadius, SemiAutoPickUpRadius;
    engine::Bag Subscriptions;  // of the quest's marker, which is used again

    engine::Vector3 WorldPosition() const { return Marker.WorldPosition(); }

private:
    void OnFlatEnter(engine::FlatCollider& area) override;
    void OnFlatLeave(engine::FlatCollider& area) override;
    DummyMarkerTriggerCommand* CommandOf(const engine::FlatCollider& area);
};

}  // namespace worldmap
