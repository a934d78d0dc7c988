#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace creatures {
struct IEnemyTarget;
}

namespace enemies {

// A hit leaves a wound that goes on hurting: whom it struck, the wound's effect, and what is named if he dies of it.
struct EnemyEffectDamage : engine::Signal<creatures::IEnemyTarget&, std::string, std::string> {};

}  // namespace enemies
