#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class PlayerManager;
class StatisticsManager;
enum class RespawnType;
struct CharacteristicChanged;
struct PlayerJson;
struct StatisticsInc;
}  // namespace app
namespace building {
class NewBuildProxyBuilder;
}
namespace creatures {
struct AdaptiveDifficultySignal;
}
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
class SaveGameManager;

struct LoadGameManagerNeeds {
    using FromContainer = void;
    // for every start
    app::PlayerManager& _playerManager;
    ui::Pause& _pause;
    app::StatisticsInc& _statisticsInc;
    player::IHealth& _health;
    player::PlayerStatus& _playerStatus;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    building::NewBuildProxyBuilder& _newBuildProxyBuilder;
    ApplyUpdateChanges& _applyUpdateChanges;
    world::WorldTimeManager& _worldTimeManager;
    money::CoinsInitializer& _coinsInitializer;
    money::dublon::DublonsRefresh& _dublonRefresh;
    // for a new game
    worldmap::MapEventsManager& _mapEventsManager;
    player::ScoreItemsForGameOver& _scoreItemsForGameOver;
    player::StartIngridients& _startIngridients;
    items::ContainersFactory& _containersFactory;
    items::Items& _items;
    world::PlayerPositionOnRaft& _playerPositionOnRaft;
    // for the living who go on
    app::CharacteristicChanged& _characteristicChanged;
    // for the dead who come back
    app::StatisticsManager& _statisticsManager;
    ads::AnalyticsRaft& _analyticsRaft;
    player::StatusesSettings& _statusesSettings;
    player::ICharacteristicManager& _characteristicManager;
    player::SkillsManager& _skillsManager;
    world::RecallManager& _recallManager;
    creatures::AdaptiveDifficultySignal& _adaptiveDifficultySignal;
    ui::WindowsController& _windowsController;
    SaveGameManager& _saveGame;
};

// Puts the player into the scene "Game": he begins anew, goes on where his record ends, or comes back from death. Who
// died and hasn't chosen yet how to come back is asked first. SaveGameManager writes what he does from then on.
class LoadGameManager final : public engine::Implements<>, LoadGameManagerNeeds {
public:
    explicit LoadGameManager(LoadGameManagerNeeds needs) : LoadGameManagerNeeds(needs) {}
    void Load();  // at the scene's start, and after each death

private:
    void Create();
    void PutStartItems(app::PlayerJson& player);
    void GoOn(app::PlayerJson& player);
    void RestoreScales(app::PlayerJson& player);
    void Respawn(app::PlayerJson& player);
    void SetStartStatuses(app::RespawnType type);
    void ClearCountersOfLife();
    void ShowCoins(const app::PlayerJson& player);

    bool _isLoaded = false;  // the scene shows the player's game
};

}  // namespace assembly
