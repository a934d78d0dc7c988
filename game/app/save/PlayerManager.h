#pragma once
#include "engine/container/Container.h"
#include "game/app/save/PlayerJson.h"

#include <memory>
#include <optional>
#include <string>

namespace framework {
struct GameWiped;
struct IDataService;
}  // namespace framework
namespace items {
class ContainersFactory;
}

namespace app {

class SettingsPrefs;

// Holds the player's saved record. Everybody reads and changes the same object, and a change lasts once somebody has
// saved.
class PlayerManager final : public engine::Implements<> {
public:
    PlayerManager(framework::IDataService& dataService, items::ContainersFactory& container, SettingsPrefs& prefs,
                  framework::GameWiped& gameWiped);

    void Initialize();                                     // reads the record and restores all storages from it
    std::optional<PlayerJson> LoadData();                  // as the store has it; none if it can't be read
    void Load() { Hold(LoadData()); }                      // reads the record alone, not the storages
    PlayerJson* GetPlayerJson() { return _player.get(); }  // none before the first game
    bool IsDead() const { return _player && _player->IsDie; }
    bool IsNewPlayer() const { return !_player || (_player->IsDie && _player->RespawnType == RespawnType::NewGame); }

    void Save();         // with all storages
    void SaveChanges();  // the same, if anything has changed
    void SaveData();
    void SaveData(PlayerJson player) { Hold(std::move(player)), SaveData(); }
    PlayerJson& Create();  // a new one, which isn't stored yet
    void Delete();
    void RemoveAllContainers();

    // The game's version when it differs from the one that saved last, else "No".
    const std::string& IsGameUpdate() const { return _isGameUpdate; }
    void SetIsGameUpdate(std::string version) { _isGameUpdate = std::move(version); }
    // The version that saved last, if it was another one; empty when nothing has ever been saved.
    const std::optional<std::string>& OldVersion() const { return _oldVersion; }
    void SetOldVersion(std::optional<std::string> version) { _oldVersion = std::move(version); }

private:
    void OnGameWiped();
    void Hold(std::optional<PlayerJson> player);

    framework::IDataService& _dataService;
    items::ContainersFactory& _container;
    const std::string _saveKey;
    std::unique_ptr<PlayerJson> _player;
    PlayerJson _saved;
    std::string _isGameUpdate;
    std::optional<std::string> _oldVersion;
};

}  // namespace app
