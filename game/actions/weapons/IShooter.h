#pragma once
#include "engine/core/Life.h"

namespace engine {
class SceneObject;
}

namespace actions {

// On a weapon that strikes from afar. The range is in metres; what is hit may be told later.
struct IShooter {
    virtual ~IShooter() = default;
    virtual void Shoot(float range, engine::Callback<engine::SceneObject&> onHit) = 0;     // when a shot is let go
    virtual void PreShoot(float range, engine::Callback<engine::SceneObject&> onHit) = 0;  // when it begins
    virtual void Disable() = 0;
};

}  // namespace actions
