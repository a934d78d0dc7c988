#include "game/app/save/PlayerManager.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/settings/SettingsPrefs.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/ContainersFactory.h"

namespace app {

PlayerManager::PlayerManager(framework::IDataService& dataService, items::ContainersFactory& container,
                             SettingsPrefs& prefs, framework::GameWiped& gameWiped)
    : _dataService(dataService), _container(container), _saveKey(prefs.GetKey("Player")) {
    Initialize();
    gameWiped.Listen(this, &PlayerManager::OnGameWiped);
}

void PlayerManager::Initialize() {
    _dataService.Delete("ListOfAllContainers");  // of older versions: the record has them by now
    Load();
    if (_player) _container.Load(*_player);
}
void PlayerManager::OnGameWiped() {
    _container.RemoveAllContainers();
    _container.ClearEntries();
    Initialize();
}

std::optional<PlayerJson> PlayerManager::LoadData() { return _dataService.GetObject<PlayerJson>(_saveKey); }

void PlayerManager::Hold(std::optional<PlayerJson> player) {
    _player = player ? std::make_unique<PlayerJson>(std::move(*player)) : nullptr;
}

void PlayerManager::Save() {
    if (!_player) return;
    _container.Save(*_player);
    SaveData();
}
void PlayerManager::SaveChanges() {
    if (!_player) return;
    _container.Save(*_player);
    if (*_player != _saved) SaveData();
}
void PlayerManager::SaveData() {
    if (!_player || SaveFlags::SandboxEnabled) return;
    _dataService.SetObject(_saveKey, *_player);
    _dataService.Save();
    _saved = *_player;
}

PlayerJson& PlayerManager::Create() {
    Hold(PlayerJson());
    return *_player;
}
void PlayerManager::Delete() {
    _player.reset();
    _saved = {};
    _dataService.Delete(_saveKey);
}
void PlayerManager::RemoveAllContainers() {
    if (_player) _player->Containers.emplace(), _player->Entries.reset();
    _container.RemoveAllContainers();
}

}  // namespace app

SERVICE(app::PlayerManager)
