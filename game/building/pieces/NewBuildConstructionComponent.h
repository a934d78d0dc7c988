#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace building {

// Stands in a scene where a construction will: the story puts it there.
class NewBuildConstructionComponent final : public engine::Component {
public:
    FIELDS(ConstructionUid)
    std::string ConstructionUid;
    bool HasConstruction = false;
};

}  // namespace building
