#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace enemies {

// Marks an enemy whose death a quest waits for. His place has it, and passes it on to him.
struct IndependentEnemyForQuest final : engine::Component {
    std::string QuestUid;
    FIELDS(QuestUid)
};

}  // namespace enemies
