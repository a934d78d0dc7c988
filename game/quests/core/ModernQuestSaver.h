#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/IModernQuestSaver.h"

namespace quests {

// Nobody has a quest yet. Those of old saves stay where they are.
class ModernQuestSaver final : public engine::Implements<IModernQuestSaver> {
public:
    const std::vector<ModernQuestSaveValue>& GetAll() const override { return _all; }
    void Load() override {}
    void UpdateAllConditionsFromDb() override {}

private:
    const std::vector<ModernQuestSaveValue> _all;
};

}  // namespace quests
