#include "game/enemies/turrets/TurretRotation.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/Snapshot.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/framework/controls/JoysPlayer.h"

#include <algorithm>
#include <cmath>

namespace enemies {

using engine::Vector3;

void TurretRotation::Awake() {
    const auto watch = [this](const TurretRotationColliders& side, bool clockwise) {
        side.Object().GetOrAdd<engine::Contacts>().Stayed.Listen(
            this, [this, clockwise](engine::Collider& other) { Push(other, clockwise); });
    };
    watch(*_clockwiseColliders, true);
    watch(*_counterclockwiseColliders, false);
    _needs->_snapshot.Listen(this, [this] {
        if (_needsSave) Save();
    });
}

// --- Who pushes ---

bool TurretRotation::CanRotate(const engine::Collider& other, bool clockwise) const {
    if (!_rotationActive || other.Object().Tag() != "Player") return false;
    return _rotationMode == ETurretRotationMode::MovementBased ? IsMovedAgainst() : IsLookedAgainst(clockwise);
}
// The player walks across the way in which the barrels point, or somewhat against it.
bool TurretRotation::IsMovedAgainst() const {
    const framework::JoysPlayer& stick = _needs->_controls.Joys();
    const Vector3 heading = engine::Quaternion::Euler(0, _needs->_movement->GetTransform().EulerAngles().y, 0) *
                            Vector3{stick.Sideways.Value(), 0, stick.Straight.Value()};
    const Vector3 ahead = GetTransform().Forward();
    const float angle = Angle(Vector3{heading.x, 0, heading.z}, Vector3{ahead.x, 0, ahead.z});
    return heading.Length() > 1e-7f && angle > 80 && angle < 160;
}
bool TurretRotation::IsLookedAgainst(bool clockwise) const {
    const auto turned = [](float degrees) { return std::fmod(degrees + 720, 360.f); };
    const engine::Transform& player = _needs->_movement->GetTransform();
    const Vector3 way = GetTransform().Position() - player.Position(), ahead = GetTransform().Forward();
    const float round = std::atan2(way.x, way.z) - std::atan2(ahead.x, ahead.z);
    const float from = turned(round * engine::ToDegrees + (clockwise ? -135 : 45)), to = turned(from + 90);
    const float look = turned(player.EulerAngles().y - GetTransform().EulerAngles().y);
    return _needs->_controls.Joys().Straight.Value() > 0 && (from > to || (from < look && look < to));
}

// --- It turns ---

void TurretRotation::Push(const engine::Collider& other, bool clockwise) {
    if (!CanRotate(other, clockwise)) return;
    _idleTime = 0;
    _pushTime = std::min(_pushTime + static_cast<float>(engine::Clock::Step), _rotationDelay);
    if (_pushTime < _rotationDelay) return;
    GetTransform().Turn(Vector3::Up(), clockwise ? _speed : -_speed);
    _needsSave = true;
    _place = building::ExtendBuildManager::BuildKey;
}
void TurretRotation::Update() {
    if (!_needsSave) return;
    const float seconds = GetWorld().GetClock().Delta();
    _pushTime = std::max(_pushTime - _rotationDecay * seconds, 0.f);
    if (_pushTime > 0 || (_idleTime += seconds) < _saveDelay) return;
    Save();
}
void TurretRotation::Save() {
    _needsSave = false;
    building::NewBuildValue* piece = _needs->_data.GetByInstanceId(_place, Object().Id());
    if (!piece) return;
    piece->Angle = GetTransform().EulerAngles();
    _needs->_data.Save(_place);
}

}  // namespace enemies

COMPONENT(enemies::TurretRotationColliders)
COMPONENT(enemies::TurretRotation)
