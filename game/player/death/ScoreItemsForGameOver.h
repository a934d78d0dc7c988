#pragma once
#include "engine/container/Container.h"

namespace items {
class PlayerBackpacksManager;
}
namespace stations {
class StationManager;
}

namespace player {

// Takes away what the player had, when he begins anew.
class ScoreItemsForGameOver final : public engine::Implements<> {
public:
    ScoreItemsForGameOver(items::PlayerBackpacksManager& playerBackpacksManager,
                          stations::StationManager& stationManager)
        : _playerBackpacksManager(playerBackpacksManager), _stationManager(stationManager) {}
    void ClearAllThingsInventory();
    void ClearAllThingsChest();

private:
    items::PlayerBackpacksManager& _playerBackpacksManager;
    stations::StationManager& _stationManager;
};

}  // namespace player
