#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/time/Clock.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"

namespace loot {

using Timer = MapLocationTimeRespawnSaveValue;

MapLocationTimeRespawnSaver::MapLocationTimeRespawnSaver(Record timers, world::ILocationService& locations,
                                                         engine::Clock& clock, world::MapLocationLoad& onLoad)
    : _timers(timers), _locations(locations), _clock(clock) {
    onLoad.Listen(this, [this](const std::string&) { Fire(); });
}
void MapLocationTimeRespawnSaver::Initialize() {
    std::erase_if(*_timers, [](const Timer& each) { return each.Location.empty(); });
    Fire();
}

void MapLocationTimeRespawnSaver::Activate(const std::string& location) {
    Timer& timer = engine::FindOrAdd(*_timers, &Timer::Location, location);
    if (timer.StartTimeRespawn) return;
    timer.StartTimeRespawn = _clock.LocalTicks();
    _timers.Save();
}

std::int64_t MapLocationTimeRespawnSaver::Remaining(const Timer& timer) const {
    const world::LocationModel* location = _locations.FindByUid(timer.Location);
    const std::int64_t whole = location ? location->RespawnTime * 60 * engine::Clock::TicksPerSecond : 0;
    return std::min(whole, timer.StartTimeRespawn + whole - _clock.LocalTicks());
}
bool MapLocationTimeRespawnSaver::IsDue(const std::string& location) const {
    const Timer* timer = engine::FindBy(*_timers, &Timer::Location, location);
    return timer && timer->StartTimeRespawn && Remaining(*timer) <= 0;
}
std::int64_t MapLocationTimeRespawnSaver::RemainingTimeToRespawnResources(const std::string& location) {
    const Timer* timer = engine::FindBy(*_timers, &Timer::Location, location);
    if (!timer || !timer->StartTimeRespawn) return 0;
    const std::int64_t remaining = Remaining(*timer);
    if (remaining > 0) return remaining;
    Fire(world::MapLocationManager::IsFullyLoaded ? *world::MapLocationManager::CurrentLocation : "");
    return 0;
}

void MapLocationTimeRespawnSaver::Fire(const std::string& except) {
    std::vector<std::string> due;
    for (Timer& each : *_timers) {
        // A start that lies ahead was written before the clock was set back.
        each.StartTimeRespawn = std::min(each.StartTimeRespawn, _clock.LocalTicks());
        if (each.Location != except && each.StartTimeRespawn && Remaining(each) <= 0) {
            each.StartTimeRespawn = 0;
            due.push_back(each.Location);
        }
    }
    if (due.empty()) return;
    _timers.Save();
    _onLocationsForRespawn.Fire(due);
}

}  // namespace loot

SERVICE(loot::MapLocationTimeRespawnSaver)
