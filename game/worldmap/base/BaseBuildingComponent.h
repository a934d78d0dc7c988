#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace worldmap {

class LocationInteractionObject;

// On the root of each building of the yard.
class BaseBuildingComponent : public engine::Component {
public:
    FIELDS(Uid, LocationInteractionObject)
    std::string Uid;
    engine::Ref<worldmap::LocationInteractionObject> LocationInteractionObject;  // its sign on the map, if it has one
};

}  // namespace worldmap
