/*
 * Lets an enemy's shot be shown without knowing how the effect is made.
 */
#pragma once
#include "engine/core/Maths.h"

namespace engine {
class SceneObject;
}

namespace enemies {

struct IEnemyFxSpawner {
    virtual ~IEnemyFxSpawner() = default;
    virtual void ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) = 0;  // from a muzzle
};

}  // namespace enemies
