#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace quests {

// Enemies that count together. The place of one carries it, and so does he.
struct EnemyGroup final : engine::Component {
    std::string Uid;
    FIELDS(Uid)
};

}  // namespace quests
