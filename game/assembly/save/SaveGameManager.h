#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace actions {
class Movement;
}
namespace app {
class ApplicationProxy;
class PlayerManager;
class SceneManagerProxy;
class StatisticsManager;
struct PlayerJson;
struct Snapshot;
}  // namespace app
namespace engine {
class App;
class Clock;
}  // namespace engine
namespace framework {
class TimeExit;
struct IDataService;
struct UnloadLevel;
}  // namespace framework
namespace player {
class PlayerStatus;
struct ICharacteristicManager;
}  // namespace player
namespace ui {
struct Pause;
}
namespace world {
class WorldTimeManager;
}

namespace assembly {

struct SaveGameManagerNeeds {
    using FromContainer = void;
    // what it writes
    app::PlayerManager& _playerManager;
    actions::Movement* _body;  // none in a scene without a player
    player::PlayerStatus& _playerStatus;
    world::WorldTimeManager& _worldTimeManager;
    player::ICharacteristicManager& _characteristicManager;
    framework::TimeExit& _timeExit;
    app::StatisticsManager& _statisticsManager;
    engine::App& _app;
    framework::IDataService& _dataService;
    // when
    engine::Clock& _clock;
    ui::Pause& _pause;
    app::ApplicationProxy& _applicationProxy;
    framework::UnloadLevel& _unloadLevel;
    app::Snapshot& _snapshot;
    app::SceneManagerProxy& _scenes;
};

// Writes the game of the scene "Game" into the player's record and stores it: every 15 seconds, after each pause, on
// folding, on leaving, and whenever somebody asks. LoadGameManager reads it.
class SaveGameManager final : public engine::Implements<engine::IInitializable, engine::ITickable, engine::IDisposable>,
                              SaveGameManagerNeeds {
public:
    explicit SaveGameManager(SaveGameManagerNeeds needs);
    void Initialize() override;
    void Tick() override;
    void Dispose() override;
    void Save();

private:
    void OnPause(bool);
    void OnSnapshot();
    void SavePosition(app::PlayerJson& player);
    void CountTime();

    engine::Ref<actions::Movement> _movement;
    double _previous;  // real time of the last save
    double _counted;   // up to when the statistics know that he has lived
    engine::Bag _disposable;
};

}  // namespace assembly
