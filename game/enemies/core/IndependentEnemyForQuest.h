#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace enemies {

// Whose death a quest waits for. The place of one carries it, and so does he.
struct IndependentEnemyForQuest final : engine::Component {
    std::string QuestUid;
    FIELDS(QuestUid)
};

}  // namespace enemies
