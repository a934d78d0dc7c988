#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {
class Transform;
}
namespace world {
class LocationInteractionObject;
}

namespace worldmap {

// One thing to show on the map.
struct MapMarkerInfo {
    engine::Ref<world::LocationInteractionObject> ObjectToMark;  // none for the aim of a quest
    std::string Uid;
    std::string MarkerType;  // the name of a MapMarkerType, or "Quest"
    engine::Ref<engine::Transform> Transform;
    bool Active = false;
    engine::Vector3 WorldPosition() const;  // zero once it is gone
};

// Tells which markers are wanted. Of several conditions all must hold.
struct MarkerFilter {
    bool ByType = false;
    std::vector<std::string> Types;
    bool ByUid = false;
    std::vector<std::string> Uids;
    bool ByRange = false;
    engine::Vector3 RangeFrom;
    float RangeMin = 0, RangeMax = 0;
};

}  // namespace worldmap
