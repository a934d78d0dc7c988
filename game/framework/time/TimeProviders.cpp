#include "game/framework/time/TimeProviders.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/core/TypeName.h"
#include "engine/device/App.h"
#include "engine/time/Clock.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/Timestamps.h"

namespace framework {

std::int64_t BaseTimeProvider::GetTicks(double seconds) { return engine::ToLong(seconds * TicksPerSecond); }

ServerTimeProvider::ServerTimeProvider(ITimestamp& timestamp, engine::Clock& clock, engine::App& app)
    : _timestamp(timestamp), _clock(clock), _app(app) {}

void ServerTimeProvider::Initialize() {
    _app.Paused.Listen(this, &ServerTimeProvider::OnPause);
    _timestamp.Refresh();
}

std::int64_t ServerTimeProvider::GetTicks() const {
    if (_timestamp.IsValid()) return _timestamp.Timestamp();
    _timestamp.Refresh();
    return _applicationPauseTime + BaseTimeProvider::GetTicks(_clock.Real() - _applicationResumeTime);
}

void ServerTimeProvider::OnPause(bool paused) {
    if (paused)
        _applicationPauseTime = _timestamp.Timestamp();
    else
        _applicationResumeTime = _clock.Real();
}

std::int64_t DateTimeProvider::GetTicks() const { return _clock.LocalTicks(); }

TimeExit::TimeExit(BaseTimeProvider& baseTimeProvider, IDataService& dataService, GameWiped& gameWiped)
    : _baseTimeProvider(baseTimeProvider), _dataService(dataService) {
    Load();
    gameWiped.Listen(this, &TimeExit::Load);
}

namespace {
std::string SaveKey() { return engine::TypeName<TimeExit>() + ".Data"; }
}  // namespace

void TimeExit::Load() {
    _tick = _dataService.GetLong(SaveKey());
    if (_tick <= 0) _tick = _baseTimeProvider.GetTicks();  // a damaged text reads as 0: nobody was away since year 1
}
void TimeExit::Save() { _dataService.SetLong(SaveKey(), _baseTimeProvider.GetTicks()); }

}  // namespace framework

SERVICE(framework::ServerTimeProvider)
SERVICE(framework::DateTimeProvider)
SERVICE(framework::TimeExit)
