#pragma once
#include "engine/core/Global.h"

#include <string>

namespace quests {

// Which steps of quests the player is led to.
struct QuestTrackManager {
    static inline engine::Global<std::string> StartQuestAnalytics{
        ""};  // the first one of this run, as analytics calls it
    static inline engine::Global<std::string> CurrentLocation{
        "", engine::Renew::WithScene};                                    // where the followed one leads
    static inline engine::Global<std::string> CurrentQuestAnalytics{""};  // the latest
};

}  // namespace quests
