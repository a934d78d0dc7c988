#pragma once
#include "game/menus/reminders/PushSource.h"

namespace framework {
class LocalizationManager;
}
namespace stations {
class StationManager;
struct ISequenceStationManager;
}  // namespace stations

namespace menus {

// Tells when the stations are done with what they make now.
class SequenceStationPush final : public engine::Extends<AbstractSourceForPush> {
public:
    static constexpr int STATION_PUSH_ID = 105;  // the first

    SequenceStationPush(IPushSystem& pushSystem, stations::StationManager* stationManager,
                        stations::ISequenceStationManager& queue, framework::LocalizationManager& localization)
        : Extends(pushSystem), _stationManager(stationManager), _queue(queue), _localization(localization) {}
    std::vector<PushValue> Get() override;

private:
    stations::StationManager* _stationManager;
    stations::ISequenceStationManager& _queue;
    framework::LocalizationManager& _localization;
};

}  // namespace menus
