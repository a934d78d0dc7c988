#include "game/quests/core/StatisticsEventsSourceForDialogs.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"

namespace quests {

StatisticsEventsSourceForDialogs::StatisticsEventsSourceForDialogs(app::StatisticsHappened& happened) {
    happened.Listen(this, [this](const std::string& key, int count) {
        if (_onEvent) _onEvent(key, count);
    });
}

}  // namespace quests

SERVICE(quests::StatisticsEventsSourceForDialogs)
