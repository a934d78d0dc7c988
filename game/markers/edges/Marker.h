#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <string>

namespace stations {
class StationInstance;
class UIStationComponent;
}  // namespace stations

namespace markers {

// An icon on the screen, over a point of the world. Whoever made it keeps it, and tells of it by ListenMarker; with its
// end the icon goes, too.
class Marker : public engine::Trackable {
public:
    enum class Type { Default, Bubble, Island, BubbleGrower };

    virtual ~Marker() = default;
    std::string Uid;         // only one icon for each
    std::string SupportUid;  // by which guides find it
    std::string Icon;        // a sprite; empty: none, as with the next
    std::string NewRomb;     // the frame's
    engine::Vector3 Position;

    // Metres: shown from DrawDistance on, or with Less between the two.
    float DrawDistance = 0, MinDrawDistance = 0;
    bool Less = false;
    bool IsAlwaysVisible = false;  // at the screen's edge while it lies behind the player
    bool Hide = false;

    engine::Color IconColor;
    float Scale = 1;
    bool IsPulse = false, IsAlwaysSelect = false;  // framed from the start, and for good
    Type MarkerType = Type::Default;
    engine::Callback<> OnClick;
};

namespace hud {

// A marker over a station: a bubble with what it makes, and for how long.
class StationMarker final : public Marker {
public:
    engine::Ref<stations::StationInstance> Instance;
    engine::Ref<stations::UIStationComponent> Component;
};

}  // namespace hud
}  // namespace markers
