#include "game/actions/arms/AnimationWalk.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/arms/ArmsWalkDrawer.h"

#include <algorithm>
#include <cmath>

namespace actions {

void AnimationWalk::SetCurrentVelocity(engine::Vector3 velocity) {
    const bool walks = velocity.x != 0 || velocity.z != 0;
    const float fromSide = 90 - std::abs(std::atan2(velocity.z, velocity.x) * engine::ToDegrees);
    _targetWalkAngle = walks ? -std::clamp(fromSide, -_armsDrawer.WalkRange(), _armsDrawer.WalkRange()) : 0;
    _armsDrawer.SetWalk(walks);
}

void AnimationWalk::AddLookMove(float yaw) {
    const float angle = _lookAngle * _armsDrawer.LookFade() - _armsDrawer.LookScale() * yaw;
    if (std::abs(angle) <= _armsDrawer.LookRange()) _lookAngle = angle;
}

void AnimationWalk::Tick() {
    _walkAngle = engine::Lerp(_walkAngle, _targetWalkAngle, _clock.Delta() * _armsDrawer.WalkSpeed());
    if (std::abs(_walkAngle) <= _armsDrawer.WalkTolerance()) _walkAngle = 0;
    if (std::abs(_lookAngle) <= _armsDrawer.LookTolerance()) _lookAngle = 0;
    _armsDrawer.SetWalkDir(_lookAngle + _walkAngle);
}

}  // namespace actions

SERVICE(actions::AnimationWalk)
