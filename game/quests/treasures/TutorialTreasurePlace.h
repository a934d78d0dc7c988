#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace quests {

// Where the story lays a treasure, and nobody else may.
struct TutorialTreasurePlace final : engine::Component {
    std::string Uid;
    FIELDS(Uid)
};

}  // namespace quests
