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

// The one holder of the player's saved record. Everybody reads and changes the same object; a change lasts once somebody
// has saved.
class PlayerManager final : public engine::Implements<> {
public:
    PlayerManager(framework::IDataService& dataService, items::ContainersFactory& container, SettingsPrefs& prefs,
                  framework::GameWiped& gameWiped);

    void Initialize();                     // reads the record and restores all storages from it
    std::optional<PlayerJson> LoadData();  // what is stored, whatever is being played; none if it can't be read
    void Load() { Hold(LoadData()); }      // leaves the storages as they are
    PlayerJson* GetPlayerJson() { return _player.get(); }  // none before the first game
    bool IsDead() const { return _player && _player->IsDie; }
    bool IsNewPlayer() const { return !_player || (_player->IsDie && _player->RespawnType == RespawnType::NewGame); }

    void Save();         // the storages, too
    void SaveChanges();  // the same, unless nothing has changed
    void SaveData();
    void SaveData(PlayerJson player) { Hold(std::move(player)), SaveData(); }
    PlayerJson& Create();  // a new one, which isn't stored yet
    void Delete();
    void RemoveAllContainers();

    // The game's version when it differs from the one that saved last, else "No".
    const std::string& IsGameUpdate() const { return _isGameUpdate; }
    void SetIsGameUpdate(std::string version) { _isGameUpdate = std::move(version); }
    // That last one: empty when none ever saved, none when nothing has changed.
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
