#include "game/menus/reminders/SequenceStationPush.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/sequence/ISequenceStationManager.h"

namespace menus {
namespace {

constexpr std::size_t MostPushes = 10;

}  // namespace

std::vector<PushValue> SequenceStationPush::Get() {
    std::vector<PushValue> pushes;
    if (!_stationManager) return pushes;
    int id = STATION_PUSH_ID;
    for (stations::StationInstance* station : _stationManager->FindInstancesByKind("Sequence")) {
        if (pushes.size() == MostPushes) break;
        const int seconds = _queue.GetRealRemainingTime(*station);
        const std::string message = _localization.Get("StationPush." + station->Name(), "1");
        if (seconds <= 0 || message == framework::LocalizationManager::EXEPTION) continue;
        pushes.push_back(
            {id++, _localization.Get(station->Name(), "Name"), message, seconds * engine::Clock::TicksPerSecond});
    }
    return pushes;
}

}  // namespace menus

SERVICE(menus::SequenceStationPush)
