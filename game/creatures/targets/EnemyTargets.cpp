#include "game/creatures/targets/EnemyTargets.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <limits>

namespace creatures {

engine::Vector3 AbstractEnemyTarget::GetPosition() const {
    return _isDestroyed ? _lastPosition : GetTransform().Position();
}
engine::Quaternion AbstractEnemyTarget::GetRotation() const {
    return _isDestroyed ? _lastRotation : GetTransform().Rotation();
}
void AbstractEnemyTarget::OnDestroy() {
    _lastPosition = GetTransform().Position(), _lastRotation = GetTransform().Rotation();
    _isDestroyed = true;
    if (!Object().Leaving()) _onDestroy.Fire(*this);
}
void AbstractEnemyTarget::Update() {
    const double now = GetWorld().GetClock().Game();
    if (now < _timeToCheck) return;
    const engine::Vector3 place = GetTransform().Position();
    if (_timeToCheck > 0) _currentSpeed = Distance(_lastPosition, place);
    _lastPosition = place;
    _timeToCheck = now + 1;
}

int BaitEnemyTarget::Priority() const { return std::numeric_limits<int>::max(); }
void BaitEnemyTarget::DoDamage(int, const std::string&, engine::Vector3, bool) {
    if (--_hp <= 0) Object().Destroy();
}

}  // namespace creatures

COMPONENT(creatures::BaitEnemyTarget)
