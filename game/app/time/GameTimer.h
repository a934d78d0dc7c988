#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <cstdint>
#include <string>
#include <vector>

namespace framework {
class DateTimeProvider;
struct GameWiped;
struct IDataService;
}  // namespace framework
namespace ui {
struct Pause;
}

namespace app {

class SceneManagerProxy;
struct EndGameTimer;

// One countdown. It ends when the clock is past StartTime + Seconds.
struct GameTime {
    int Id = 0;
    std::int64_t Seconds = 0;  // its length, in ticks of 100 ns
    bool WithPause = false;    // stands still while the game is paused
    std::int64_t StartTime = 0;
    std::int64_t PauseTime = 0;  // when the present pause began, else 0
    std::string Scene;           // where it may fire; "@All" for everywhere
    bool NotSavedTimer = false;  // dropped when the set is next loaded
    FIELDS(Id, Seconds, WithPause, StartTime, PauseTime, Scene, NotSavedTimer)
};

// The game's countdowns in real time. They run on while the game is closed; EndGameTimer tells the id of one that ran
// out. Ids are used again: who keeps one forgets it when its timer ends.
class GameTimer final : public engine::Implements<engine::ITickable> {
public:
    GameTimer(framework::IDataService& dataService, ui::Pause& onPause, EndGameTimer& endGameTimer,
              framework::DateTimeProvider& timeProvider, SceneManagerProxy& scenes, framework::GameWiped& gameWiped);

    int Start(float seconds, bool withPause, bool forAllScenes);
    int StartWithoutSave(float seconds, bool withPause, bool forAllScenes);
    const GameTime* GetTimer(int id);
    // Seconds since the start, and to the end (below 0 when overdue); 0 for an id that no timer has.
    float GetTime(int id);
    int GetTimeInInteger(int id);
    float GetRemainingTime(int id);
    int GetRemainingTimeInInteger(int id);
    void StopTimer(int id, bool isEndTimerFire);
    void EndTimer(int id);
    void AddTicks(int id, std::int64_t ticks);  // a positive number puts the end off
    std::int64_t GetSecondsNow() const;         // in ticks
    void Save();
    void Load();

    void Tick() override;

private:
    void OnPause(bool isPause);
    void Need();  // loads the timers, unless that is done: some are started before the first frame
    GameTime* Find(int id);
    int FreeId() const;
    bool IsDue(const GameTime& timer) const;

    framework::IDataService& _dataService;
    EndGameTimer& _endGameTimer;
    framework::DateTimeProvider& _timeProvider;
    SceneManagerProxy& _scenes;
    std::vector<GameTime> _timers;
    bool _isLoaded = false;
};

}  // namespace app
