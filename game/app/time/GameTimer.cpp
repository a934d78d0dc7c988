#include "game/app/time/GameTimer.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/app/time/EndGameTimer.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/D.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>
#include <limits>

namespace app {
namespace {

constexpr const char* SaveKey = "gametimers.timersforsave";
constexpr const char* AllScenesKey = "@All";

struct GameTimers {
    std::vector<GameTime> Timers;
    FIELDS(Timers)
};

float ToSeconds(std::int64_t ticks) { return float(ticks) / framework::BaseTimeProvider::TicksPerSecond; }

}  // namespace

GameTimer::GameTimer(framework::IDataService& dataService, ui::Pause& onPause, EndGameTimer& endGameTimer,
                     framework::DateTimeProvider& timeProvider, SceneManagerProxy& scenes,
                     framework::GameWiped& gameWiped)
    : _dataService(dataService), _endGameTimer(endGameTimer), _timeProvider(timeProvider), _scenes(scenes) {
    onPause.Listen(this, &GameTimer::OnPause);
    endGameTimer.ListenFirst(this, &GameTimer::EndTimer);  // what others start in its place stays
    gameWiped.Listen(this, &GameTimer::Load);
}

int GameTimer::Start(float seconds, bool withPause, bool forAllScenes) {
    Need();
    const std::int64_t length =
        engine::ToLong(engine::Round(seconds * float(framework::BaseTimeProvider::TicksPerSecond)));
    const int id = FreeId();
    _timers.push_back({.Id = id,
                       .Seconds = length,
                       .WithPause = withPause,
                       .StartTime = GetSecondsNow(),
                       .Scene = forAllScenes ? AllScenesKey : _scenes.ActiveScene()});
    Save();
    return id;
}

int GameTimer::StartWithoutSave(float seconds, bool withPause, bool forAllScenes) {
    const int id = Start(seconds, withPause, forAllScenes);
    Find(id)->NotSavedTimer = true;  // told to the store by the next save
    return id;
}

int GameTimer::FreeId() const {
    std::vector<int> taken;
    for (const GameTime& timer : _timers) taken.push_back(timer.Id);
    std::sort(taken.begin(), taken.end());
    int id = 1;
    for (int each : taken) {
        if (each > id) break;
        if (each == std::numeric_limits<int>::max()) throw std::overflow_error("Can't find free id for GameTimer.");
        if (each == id) ++id;
    }
    return id;
}

GameTime* GameTimer::Find(int id) {
    Need();
    return engine::FindBy(_timers, &GameTime::Id, id);
}

const GameTime* GameTimer::GetTimer(int id) { return Find(id); }
std::int64_t GameTimer::GetSecondsNow() const { return _timeProvider.GetTicks(); }

float GameTimer::GetTime(int id) {
    const GameTime* timer = Find(id);
    return timer ? ToSeconds(GetSecondsNow() - timer->StartTime) : 0;
}
float GameTimer::GetRemainingTime(int id) {
    const GameTime* timer = Find(id);
    return timer ? ToSeconds(timer->StartTime + timer->Seconds - GetSecondsNow()) : 0;
}
int GameTimer::GetTimeInInteger(int id) { return engine::ToInt(GetTime(id)); }
int GameTimer::GetRemainingTimeInInteger(int id) { return engine::ToInt(GetRemainingTime(id)); }

void GameTimer::StopTimer(int id, bool isEndTimerFire) {
    if (!Find(id)) return;
    if (isEndTimerFire)
        _endGameTimer.Fire(id);  // our own listener takes it out
    else
        EndTimer(id);
    Save();
}

void GameTimer::EndTimer(int id) {
    std::erase_if(_timers, [&](const GameTime& timer) { return timer.Id == id; });
}

void GameTimer::AddTicks(int id, std::int64_t ticks) {
    GameTime* timer = Find(id);
    if (!timer) return framework::D::Error("timer not found");
    timer->StartTime += ticks;
    Save();
}

bool GameTimer::IsDue(const GameTime& timer) const {
    return !(timer.WithPause && timer.PauseTime != 0) && GetSecondsNow() > timer.StartTime + timer.Seconds &&
           (timer.Scene == AllScenesKey || _scenes.IsSceneActive(timer.Scene));
}

void GameTimer::Tick() {
    Need();
    if (std::none_of(_timers.begin(), _timers.end(), [&](const GameTime& timer) { return IsDue(timer); })) return;
    // Only those that are there now: what a listener starts waits for the next frame, even with 0 seconds.
    std::vector<int> ids;
    for (const GameTime& timer : _timers) ids.push_back(timer.Id);
    for (int id : ids) {
        const GameTime* timer = Find(id);
        if (!timer || !IsDue(*timer)) continue;
        _endGameTimer.Fire(id);
        Save();
    }
}

void GameTimer::OnPause(bool isPause) {
    Need();
    for (GameTime& timer : _timers) {
        if (!timer.WithPause) continue;
        if (isPause) {
            timer.PauseTime = GetSecondsNow();
        } else if (timer.PauseTime != 0) {
            timer.StartTime += GetSecondsNow() - timer.PauseTime;
            timer.PauseTime = 0;
        }
    }
    Save();
}

void GameTimer::Need() {
    if (!_isLoaded) Load();
}

void GameTimer::Load() {
    _isLoaded = true;
    _timers = _dataService.GetObject<GameTimers>(SaveKey, {}).Timers;
    std::erase_if(_timers, [](const GameTime& timer) { return timer.NotSavedTimer; });
}

void GameTimer::Save() { _dataService.SetObject(SaveKey, GameTimers{_timers}); }

}  // namespace app

SERVICE(app::GameTimer)
