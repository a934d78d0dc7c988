#pragma once
#include "game/quests/core/ModernQuest.h"

#include <optional>

namespace quests {

// The player's quests, in the order in which they are saved. Lists are copies: whoever walks one may change the quests.
struct IModernQuestSaver {
    virtual ~IModernQuestSaver() = default;
    virtual void Load() = 0;
    virtual void Save() = 0;   // after each change of a record
    virtual void Clear() = 0;  // all begin anew
    virtual std::optional<FullInfoQuest> Get(const std::string& uid) const = 0;
    virtual std::vector<FullInfoQuest> GetFullInfo() const = 0;
    virtual void Renew(const std::string& uid) = 0;  // begins anew, as the last of them
    virtual void UpdateAllConditionsFromDb() = 0;
};

}  // namespace quests
