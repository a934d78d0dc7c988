#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace quests {

ENUM(ModernQuestState, PendingStart, Run, Completed, PendingChoose, PendingReward)

struct ModernQuestSaveValue {
    std::string Uid;
    ModernQuestState State = ModernQuestState::PendingStart;
    FIELDS(Uid, State)
};

struct IModernQuestSaver {
    virtual ~IModernQuestSaver() = default;
    virtual const std::vector<ModernQuestSaveValue>& GetAll() const = 0;
    virtual void Load() = 0;
    virtual void UpdateAllConditionsFromDb() = 0;
};

}  // namespace quests
