#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace app {
struct PutInPlayer;
}

namespace items {

class PlayerBackpacksManager;
class SelectionManager;
struct IStorage;
struct Item;

// Puts on what the player has picked, where it is worn.
class PutInPlayerManager final : public engine::Implements<> {
public:
    PutInPlayerManager(SelectionManager& selectionManager, PlayerBackpacksManager& playerBackpacks,
                       app::PutInPlayer& putInPlayer);
    bool DistributionItemsInRightPlaces();  // false: it stays where it is
    const engine::Stream<>& OnDistributionSuccess() const { return _onDistributionSuccess; }

private:
    void PutInPlayer();
    SelectionManager& _selectionManager;
    PlayerBackpacksManager& _playerBackpacks;
    engine::Stream<> _onDistributionSuccess;
};

}  // namespace items
