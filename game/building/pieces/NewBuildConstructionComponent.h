#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace building {

// Marks where in a scene a construction will stand: the story puts it there.
class NewBuildConstructionComponent final : public engine::Component {
public:
    FIELDS(ConstructionUid)
    std::string ConstructionUid;
    bool HasConstruction = false;
};

}  // namespace building
