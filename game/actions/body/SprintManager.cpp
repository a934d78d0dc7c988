#include "game/actions/body/SprintManager.h"

#include "engine/container/Service.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementSettings.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/tables/Table.h"
#include "game/world/objects/HouseComponent.h"

#include <cmath>

namespace actions {

SprintManager::SprintManager(SprintManagerNeeds needs)
    : SprintManagerNeeds(needs),
      _movementSettings(_table.Settings()),
      _joysPlayer(_joys.Joys()),
      _raftDifference(_sprintSettings.SprintSpeedOnRaft - _movementSettings.Walk) {}

bool SprintManager::IsStickInZone() const {
    const engine::Vector2 stick{_joysPlayer.Sideways.Value(), _joysPlayer.Straight.Value()};
    float angle = std::atan2(stick.y, -stick.x) * engine::ToDegrees + 90;
    if (angle < 0) angle += 360;
    return stick.Length() > _sprintSettings.DistanceToActivate && angle > _sprintSettings.MinActivationAngle &&
           angle < _sprintSettings.MaxActivationAngle;
}

void SprintManager::Tick() {
    _tickPause = !_tickPause;
    if (_tickPause) return;  // every other time is enough
    const bool inZone = IsStickInZone();
    const bool sprints = inZone && !world::HouseListener::InHouse && !(_movement.IsTop() && _movement.UseLadder());
    if (sprints != IsSprinting) {
        _isSpeedingUp = sprints;
        StartRamp();
    }
    IsSprinting = sprints;
    if (inZone == _inZone) return;
    _inZone = inZone;
    _toggleSprintSignal.Fire(inZone && sprints);
}

void SprintManager::StartRamp() {
    BetweenStates = true;
    _speedCoef = 0;
    _ramp.Kill();
    _ramp = _tweens.Number(this, 0, 1, 1, [this](float share) { _speedCoef = share; }).OnEnd(this, [] {
        BetweenStates = false;
    });
}

float SprintManager::GetLandSpeed() const {
    const float walk = _movementSettings.OutRaft, sprint = _sprintSettings.SprintSpeedOnLand;
    return _isSpeedingUp ? walk + (sprint - walk) * _speedCoef : sprint - (sprint - walk) * _speedCoef;
}
float SprintManager::GetRaftSpeed() const {
    return _isSpeedingUp ? _movementSettings.Walk + _raftDifference * _speedCoef
                         : _sprintSettings.SprintSpeedOnRaft - _raftDifference * _speedCoef;
}

}  // namespace actions

SERVICE(actions::SprintManager)
TABLE(actions::SprintSettings, "SprintSettings")
