#pragma once
#include "engine/container/Container.h"

namespace quests {

// Changes the world as running quests ask. Nobody asks for anything yet.
class QuestActorSystem final : public engine::Implements<> {
public:
    void InitQuestObjects() {}  // in the place that has just come
};

}  // namespace quests
