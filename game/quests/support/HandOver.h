#pragma once
#include <string>

namespace items {
class PlayerBackpacksManager;
class StackContainer;
}  // namespace items

namespace quests {

// It changes places with what he holds, and keeps its wear. False without such a thing.
bool TakeIntoHand(items::PlayerBackpacksManager& things, const items::StackContainer& from, const std::string& item);

}  // namespace quests
