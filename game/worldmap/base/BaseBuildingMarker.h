#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace worldmap {

// Beside a building: a tap on it from afar opens the building.
class BaseBuildingMarker final : public engine::Component {
public:
    FIELDS(Uid)
    std::string Uid;  // of the building
    bool IsCreated = false;
};

}  // namespace worldmap
