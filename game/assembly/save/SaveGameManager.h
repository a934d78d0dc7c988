#pragma once
// The save game of the scene "Game": decides whether the player begins anew, comes back from death or goes on, and writes
// his record every 15 seconds, after each pause, on folding and on leaving.

#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/observables/Observable.h"

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
class ApplicationProxy;
class PlayerManager;
class SceneManagerProxy;
class StatisticsManager;
struct CharacteristicChanged;
struct Snapshot;
struct StatisticsInc;
}  // namespace app
namespace building {
class NewBuildProxyBuilder;
}
namespace creatures {
struct AdaptiveDifficultySignal;
}
namespace engine {
class App;
class Clock;
}  // namespace engine
namespace framework {
class TimeExit;
struct IDataService;
}  // namespace framework
namespace items {
class ContainersFactory;
class Items;
class PlayerBackpacksManager;
}  // namespace items
namespace money {
class CoinsInitializer;
namespace dublon {
struct DublonsRefresh;
}
}  // namespace money
namespace player {
class PlayerStatus;
class ScoreItemsForGameOver;
class SkillsManager;
class StartIngridients;
class StatusesSettings;
struct ICharacteristicManager;
struct IHealth;
struct IStatus;
}  // namespace player
namespace ui {
class WindowsController;
struct Pause;
}  // namespace ui
namespace world {
class PlayerPositionOnRaft;
class RecallManager;
class WorldTimeManager;
}  // namespace world
namespace worldmap {
class MapEventsManager;
}

namespace assembly {

class ApplyUpdateChanges;

struct SaveGameManagerNeeds {
    using FromContainer = void;
    items::ContainersFactory& _containersFactory;
    framework::IDataService& _dataService;
    player::StartIngridients& _startIngridients;
    app::StatisticsInc& _statisticsInc;
    app::StatisticsManager& _statisticsManager;
    player::StatusesSettings& _statusesSettings;
    world::WorldTimeManager& _worldTimeManager;
    app::PlayerManager& _playerManager;
    framework::UnloadLevel& _unloadLevel;
    worldmap::MapEventsManager& _mapEventsManager;
    ui::Pause& _pause;
    ads::AnalyticsRaft& _analyticsRaft;
    player::PlayerStatus& _playerStatus;
    player::ScoreItemsForGameOver& _scoreItemsForGameOver;
    player::ICharacteristicManager& _characteristicManager;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    framework::TimeExit& _timeExit;
    building::NewBuildProxyBuilder& _newBuildProxyBuilder;
    money::dublon::DublonsRefresh& _dublonRefresh;
    world::PlayerPositionOnRaft& _playerPositionOnRaft;
    ApplyUpdateChanges& _applyUpdateChanges;
    ui::WindowsController& _windowsController;
    player::IHealth& _health;
    actions::Movement* _body;  // none in a scene without a player
    player::SkillsManager& _skillsManager;
    app::CharacteristicChanged& _characteristicChanged;
    app::ApplicationProxy& _applicationProxy;
    items::Items& _items;
    money::CoinsInitializer& _coinsInitializer;
    creatures::AdaptiveDifficultySignal& _adaptiveDifficultySignal;
    world::RecallManager& _recallManager;
    app::SceneManagerProxy& _scenes;
    engine::Clock& _clock;
    engine::App& _app;
    framework::ObserverManager& _observerManager;
    app::Snapshot& _snapshot;
};

class SaveGameManager final : public engine::Implements<engine::IInitializable, engine::ITickable, engine::IDisposable>,
                              public app::SaveFlags,
                              SaveGameManagerNeeds {
public:
    explicit SaveGameManager(SaveGameManagerNeeds needs);

    void Initialize() override;
    void Tick() override;
    void Dispose() override;

    void Load();
    void Save();
    app::PlayerJson* GetPlayer();
    void LoadRaft();
    void CreateSandbox();

private:
    void OnPause(bool);
    void OnSnapshot();
    void CountTime();
    void SavePlayerPosition(app::PlayerJson& player);
    void Begin();  // of a new record
    void Create();
    void LoadSavedItems();
    void Loading();
    void LoadStatuses();
    void Respawn();
    void SetStartStatuses(app::RespawnType type);
    void ClearAfterRespawn(app::RespawnType type);
    void ShowCoins();
    template <class F>
    void EachScale(F call);  // with its saved form

    engine::Ref<actions::Movement> _movement;
    std::shared_ptr<framework::IObserverLite<float>> _worldTime, _totalPlayerTime;
    double _previous;        // real time of the last save
    double _counted;         // up to when the statistics know that he has lived
    bool _isLoaded = false;  // the scene shows the player's game
    engine::Bag _disposable;
};

}  // namespace assembly
