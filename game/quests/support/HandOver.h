#pragma once
#include <string>

namespace items {
class PlayerBackpacksManager;
class StackContainer;
}  // namespace items

namespace quests {

// Puts a thing into the player's hand. It changes places with what he holds, and keeps its wear. False if he has none.
bool TakeIntoHand(items::PlayerBackpacksManager& things, const items::StackContainer& from, const std::string& item);

}  // namespace quests
