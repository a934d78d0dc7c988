#include "game/creatures/giant/BigMonstrPathBehavior.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"

namespace creatures {

void BigMonstrPathBehavior::Start() {
    if (_pathPoints.size() < 2 || _travelTimes.size() < _pathPoints.size()) return;
    _animator->Set("Walk", true);
    NextPoint();
}
void BigMonstrPathBehavior::NextPoint() {
    constexpr float turns = 1;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    const engine::Vector3 there = _pathPoints[_currentPoint]->Position();
    const engine::Quaternion ahead = engine::Quaternion::Look(there - GetTransform().Position());
    tweens.Sequence(this)
        .Append(tweens.Turn(GetTransform(), ahead, turns).SetEase(engine::Ease::Linear))
        .Append(tweens.Move(GetTransform(), there, _travelTimes[_currentPoint]))
        .OnEnd(this, [this] {
            SetNextTravelPoint();
            NextPoint();
        });
}
void BigMonstrPathBehavior::SetNextTravelPoint() {
    if (_currentPoint == (_forward ? _pathPoints.size() - 1 : 0)) _forward = !_forward;
    _forward ? ++_currentPoint : --_currentPoint;
}

}  // namespace creatures

COMPONENT(creatures::BigMonstrPathBehavior)
