#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace actions {

struct SkipActiveZone : engine::Signal<> {};
struct FallInvulnerableSignal : engine::Signal<float /*seconds*/> {};
struct TargetedEnemyChanged : engine::Signal<int /*id, or 0*/> {};
struct PlayerDoesDamage : engine::Signal<engine::SceneObject*, float> {};
struct EnemyDoesDamage : engine::Signal<engine::SceneObject*, float> {};
struct SpecialRefreshInteractionActivities : engine::Signal<> {};  // choose anew what can be done here
struct ActivityChangedSignal : engine::Signal<> {};                // in the first action slot
struct InWaterNow : engine::Signal<bool> {};
struct StealthEnable : engine::Signal<bool> {};       // crouches, or stands up
struct ToggleSprintSignal : engine::Signal<bool> {};  // how the stick looks

}  // namespace actions
