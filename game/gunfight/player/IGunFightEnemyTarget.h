#pragma once
#include "engine/core/Maths.h"

namespace engine {
class Transform;
}

namespace gunfight {

// Whom the enemies aim at.
struct IGunFightEnemyTarget {
    virtual ~IGunFightEnemyTarget() = default;
    virtual engine::Transform& Transform() const = 0;
};

}  // namespace gunfight
