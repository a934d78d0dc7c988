#pragma once
// Nothing in the game makes it.

#include "game/enemies/bandits/UniversalBanditManager.h"

namespace enemies {

// A bandit of the mountains, who is like all others.
class MountainBotManager final : public UniversalBanditManager {};

}  // namespace enemies
