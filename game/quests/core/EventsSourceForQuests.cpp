#include "game/quests/core/EventsSourceForQuests.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/QuestSignals.h"

namespace quests {

EventsSourceForQuests::EventsSourceForQuests(app::StatisticsHappened& happened, ModernQuestRun& run,
                                             engine::Later& later) {
    constexpr double delay = 0.01;
    happened.Listen(this, [this, &later](const std::string& key, int count) {
        later.In(
            this, delay, [this, key, count] { _onEvent(key, count); }, engine::Timing::Real);
    });
    run.Listen(this, [this, &later](const std::string& uid, bool look) {
        later.In(
            this, delay, [this, uid, look] { _onExplicitRun(uid, look); }, engine::Timing::Real);
    });
}

}  // namespace quests

SERVICE(quests::EventsSourceForQuests)
