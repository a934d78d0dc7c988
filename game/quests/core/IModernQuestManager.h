#pragma once
#include <string>

namespace quests {

enum class ModernQuestState;

struct IModernQuestManager {
    virtual ~IModernQuestManager() = default;
    virtual void Restart() = 0;                                                           // all begin anew
    virtual void ForcedStartQuest(const std::string& uid, ModernQuestState toState) = 0;  // nobody hears of its start
    virtual void ForcedStopQuest(const std::string& uid) = 0;                             // it begins anew
};

}  // namespace quests
