#pragma once
#include "engine/core/Signal.h"

namespace creatures {
struct IEnemyModel;
}
namespace engine {
class SceneObject;
}

namespace enemies {

struct IndependentEnemyDyed : engine::Signal<creatures::IEnemyModel&, engine::SceneObject&> {};
struct IndependentEnemyDespawned : engine::Signal<creatures::IEnemyModel&, engine::SceneObject&> {};  // not killed

}  // namespace enemies
