#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace creatures {
struct IEnemyModel;
struct IEnemyTarget;
}  // namespace creatures

namespace enemies {

// An enemy took or dropped a target (which may be none): model, target, the enemy's object id, why.
struct EnemyDetectTarget : engine::Signal<creatures::IEnemyModel&, creatures::IEnemyTarget*, int, std::string> {};
struct EnemyLoseTarget : engine::Signal<creatures::IEnemyModel&, creatures::IEnemyTarget*, int, std::string> {};

}  // namespace enemies
