#pragma once
#include "game/quests/core/ModernQuest.h"

namespace quests {

struct IModernQuestSaver {
    virtual ~IModernQuestSaver() = default;
    virtual const std::vector<ModernQuestSaveValue>& GetAll() const = 0;
    virtual void Load() = 0;
    virtual void UpdateAllConditionsFromDb() = 0;
};

}  // namespace quests
