#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"

namespace items {
class PlayerBackpacksManager;
}

namespace quests {

// Some quests ask for things that they give away themselves. Puts these into the player's backpack when he opens it. If
// there is no room, something else goes into the mail: the quest couldn't go on without them.
class CheckAndAddFreeResources final : public engine::Implements<> {
public:
    CheckAndAddFreeResources(items::PlayerBackpacksManager& playerBackpacks, items::CellsToMail mail)
        : _playerBackpacks(playerBackpacks), _mail(mail) {}
    void CheckAndAdd();

private:
    bool MakeRoom();
    items::PlayerBackpacksManager& _playerBackpacks;
    const items::CellsToMail _mail;
};

}  // namespace quests
