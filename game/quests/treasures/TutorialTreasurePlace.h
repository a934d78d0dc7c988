#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace quests {

// Where the story lays a treasure, and nobody else may.
struct TutorialTreasurePlace final : engine::Component {
    std::string Uid;
    std::string Treasure = "TutorialSkull";  // content/templates/Pickables
    FIELDS(Uid, Treasure)
};

}  // namespace quests
