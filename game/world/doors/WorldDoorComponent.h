#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>

namespace world {

// On the collider of a door that the story unlocks.
class WorldDoorComponent final : public engine::Component {
public:
    FIELDS(Uid)
    std::string Uid;
    int ClickCounter = 0;  // in this visit
};

struct WorldDoorClick : engine::Signal<WorldDoorComponent&> {};

}  // namespace world
