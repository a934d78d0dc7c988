#include "game/enemies/dormant/IndependentEnemyAlarm.h"

#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"

namespace enemies {

void IndependentEnemyAlarm::Inject(app::StatisticsManager& statistics, app::StatisticsHappened& happened) {
    _statistics = &statistics;
    happened.Listen(this, [this](const std::string& key, int) {
        if (key == _alarmKey) _onAlarm(false);
    });
}
bool IndependentEnemyAlarm::SleepNow() const { return _statistics->Get(_alarmKey) <= 0; }

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyAlarm)
