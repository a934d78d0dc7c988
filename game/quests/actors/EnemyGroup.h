#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace quests {

// On an enemy's place and on the enemy itself: those with one uid count together.
struct EnemyGroup final : engine::Component {
    std::string Uid;
    FIELDS(Uid)
};

}  // namespace quests
