#pragma once
#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"

#include <optional>

namespace markers {

// How a marker stands over its thing. Metres.
struct WinkMakerData {
    engine::Transform* Parent = nullptr;
    engine::Transform* Anchor = nullptr;        // what carries a station's sign in place of that
    engine::Vector3 Pivot;                      // where it stands
    bool IsCastToGetPivot = false;              // or rather on the ground below
    engine::Layers Layer;                       // which is on these
    std::optional<engine::Vector3> LayerPoint;  // unless it is known
    std::optional<float> AnchorHeight;          // of the icon over the ground
    float Height = 0;                           // else how long its stick is
    float Scale = 1;                            // of a station's sign
    bool IsStickOn = true;
    bool OnMinHeightStick = false;  // the stick is never very short
    bool IsNotAbowe = false;        // things before it hide it
};

}  // namespace markers
