#pragma once
#include "engine/core/Signal.h"

namespace creatures {
struct IEnemyModel;
}
namespace engine {
class SceneObject;
}

namespace enemies {

class IndependentEnemyPart;

struct IndependentEnemyDyed : engine::Signal<creatures::IEnemyModel&, engine::SceneObject&> {};
struct IndependentEnemyDespawned : engine::Signal<creatures::IEnemyModel&, engine::SceneObject&> {};  // not killed
struct HitIndependentEnemyPart : engine::Signal<IndependentEnemyPart&> {};                            // by the player

}  // namespace enemies
