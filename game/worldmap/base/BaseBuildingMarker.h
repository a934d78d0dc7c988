#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace worldmap {

// On a child of a building, with the collider that he looks at or taps to open the building.
class BaseBuildingMarker final : public engine::Component {
public:
    FIELDS(Uid)
    std::string Uid;                            // of the building
    engine::Ref<engine::SceneObject> Outlined;  // the building as it looks now; none while there is none
};

}  // namespace worldmap
