#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace engine {
class Clock;
}

namespace actions {

class ArmsWalkDrawer;

// The hands lean when the player walks sideways, and trail behind quick turns of the view.
class AnimationWalk final : public engine::Implements<engine::ITickable> {
public:
    AnimationWalk(ArmsWalkDrawer& armsDrawer, engine::Clock& clock) : _armsDrawer(armsDrawer), _clock(clock) {}
    void SetCurrentVelocity(engine::Vector3 velocity);  // in the body's frame
    void AddLookMove(float yaw);
    void Tick() override;

private:
    ArmsWalkDrawer& _armsDrawer;
    engine::Clock& _clock;
    float _lookAngle = 0, _walkAngle = 0, _targetWalkAngle = 0;
};

}  // namespace actions
