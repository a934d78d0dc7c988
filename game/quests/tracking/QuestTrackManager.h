#pragma once
#include "engine/core/Global.h"

#include <string>

namespace quests {

// Which steps of quests the player is led to.
struct QuestTrackManager {
    static inline engine::Global<std::string> StartQuestAnalytics{
        ""};  // the first one of this run, as analytics calls it
    // Where the followed one leads.
    static inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};
    static inline engine::Global<std::string> CurrentQuestAnalytics{""};  // the latest
};

}  // namespace quests
