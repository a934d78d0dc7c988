#pragma once
#include "engine/container/Container.h"

#include <string>

namespace items {
class PlayerBackpacksManager;
struct IStorage;
}  // namespace items

namespace quests {

// Whoever gets a bow holds it at once, in place of a spear or of what is broken.
class ChangerRightHandAfterGetItem final : public engine::Implements<> {
public:
    explicit ChangerRightHandAfterGetItem(items::PlayerBackpacksManager& playerBackpacks)
        : _playerBackpacks(playerBackpacks) {}
    void SwapItemsIfLongRange(items::IStorage& storage, const std::string& item);  // which now lies there

private:
    items::PlayerBackpacksManager& _playerBackpacks;
};

}  // namespace quests
