#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>

namespace quests {

// Which steps of quests the player is led to. None yet.
class QuestTrackManager final : public engine::Implements<> {
public:
    static inline engine::Global<std::string> StartQuestAnalytics{
        ""};  // the first one of this run, as analytics calls it
    // Where the followed one leads.
    static inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};
    static inline engine::Global<std::string> CurrentQuestAnalytics{""};  // the latest

    void TrackOnLocation(const std::string& /*uid*/) {}
};

}  // namespace quests
