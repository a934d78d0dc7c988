#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace creatures {
struct IEnemyTarget;
}

namespace enemies {

// A hit goes on: whom it struck, its effect, and what killed him if he dies of it.
struct EnemyEffectDamage : engine::Signal<creatures::IEnemyTarget&, std::string, std::string> {};

}  // namespace enemies
