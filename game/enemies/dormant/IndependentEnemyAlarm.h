#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/detection/IEnemyAlarm.h"

#include <string>

namespace app {
struct StatisticsHappened;
class StatisticsManager;
}  // namespace app

namespace enemies {

// Keeps its enemy asleep until the statistics have counted `_alarmKey`.
class IndependentEnemyAlarm final : public engine::Component, public IEnemyAlarm {
public:
    void Inject(app::StatisticsManager& statistics, app::StatisticsHappened& happened);
    FIELDS(_alarmKey)
    bool SleepNow() const override;
    void Listen(engine::Callback<bool> onAlarm) override { _onAlarm = std::move(onAlarm); }

private:
    std::string _alarmKey;
    app::StatisticsManager* _statistics = nullptr;
    engine::Callback<bool> _onAlarm;
};

}  // namespace enemies
