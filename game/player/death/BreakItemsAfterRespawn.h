#pragma once
#include "engine/container/Container.h"

namespace assembly {
class SaveGameManager;
}
namespace items {
class PlayerBackpacksManager;
}

namespace player {

class StatusesSettings;

// When the player comes back from death for nothing, he finds his things worn.
class BreakItemsAfterRespawn final : public engine::Implements<> {
public:
    BreakItemsAfterRespawn(items::PlayerBackpacksManager& playerBackpacksManager, StatusesSettings& settings,
                           assembly::SaveGameManager& saveGameManager)
        : _playerBackpacksManager(playerBackpacksManager), _settings(settings), _saveGameManager(saveGameManager) {}
    void Break();
    static int Worn(int durability, int percent);  // -1: broken

private:
    items::PlayerBackpacksManager& _playerBackpacksManager;
    StatusesSettings& _settings;
    assembly::SaveGameManager& _saveGameManager;
};

}  // namespace player
