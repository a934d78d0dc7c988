#pragma once
#include "engine/container/Container.h"

namespace items {
class PlayerBackpacksManager;
struct IStorage;
struct ItemForAdd;
}  // namespace items

namespace quests {

// What he gets takes the place of what has broken in his hand or on him; and a bow also that of a spear.
class ChangerRightHandAfterGetItem final : public engine::Implements<> {
public:
    explicit ChangerRightHandAfterGetItem(items::PlayerBackpacksManager& playerBackpacks)
        : _playerBackpacks(playerBackpacks) {}
    void ReplaceWorse(items::IStorage& storage, const items::ItemForAdd& thing);  // which now lies there

private:
    items::PlayerBackpacksManager& _playerBackpacks;
};

}  // namespace quests
