#pragma once
#include "engine/core/Fields.h"

#include <string>

namespace actions {

class PickupContainerSettings final : public engine::Trackable {
public:
    float Distance = 2;  // metres
    std::string RayCastLayer = "DropContainer";
    FIELDS(Distance, RayCastLayer)
};

}  // namespace actions
