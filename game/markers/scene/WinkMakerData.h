#pragma once
#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

#include <optional>

namespace markers {

// How a marker stands over its thing. Lengths are in metres.
struct WinkMakerData {
    engine::Transform* Parent = nullptr;
    engine::Transform* Anchor = nullptr;        // carries a station's sign in place of Parent
    engine::Vector3 Pivot;                      // where the marker stands
    bool IsCastToGetPivot = false;              // it stands on the ground below the pivot
    engine::Layers Layer;                       // the ground's
    std::optional<engine::Vector3> LayerPoint;  // the ground, if it is known
    std::optional<float> AnchorHeight;          // of the icon over the ground
    float Height = 0;                           // else how long its stick is
    float Scale = 1;                            // of a station's sign
    bool IsStickOn = true;
    bool OnMinHeightStick = false;  // the stick is never very short
    bool IsNotAbowe = false;        // things before it hide it
};

}  // namespace markers
