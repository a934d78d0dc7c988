#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"

namespace items {
class PlayerBackpacksManager;
}

namespace quests {

// What the running quests ask for and give away themselves is there when the player opens his backpack. Where it finds
// no room, something else goes into the mail: the quest couldn't go on without it.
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
