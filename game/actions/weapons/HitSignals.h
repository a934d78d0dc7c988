/*
 * Two signals that each carry an object and a number; DamageManager fires PlayerDoesDamage with
 * the target and the damage.
 */
#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace actions {

struct PlayerDoesDamage : engine::Signal<engine::SceneObject*, float> {};
struct EnemyDoesDamage : engine::Signal<engine::SceneObject*, float> {};

}  // namespace actions
