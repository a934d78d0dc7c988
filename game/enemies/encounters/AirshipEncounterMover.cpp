#include "game/enemies/encounters/AirshipEncounterMover.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace enemies {

void AirshipEncounterMover::Awake() {
    if (!_nose) _nose = &GetTransform();
}
void AirshipEncounterMover::Update() {
    if (!_target || _isPause) return;
    const engine::Vector3 way = GetMoveDir() * (_speed * GetWorld().GetClock().Delta());
    LookAt();
    GetTransform().MoveInWorld(way);
}
engine::Vector3 AirshipEncounterMover::GetMoveDir() const {
    return (_target->Position() - _nose->Position()).Normalized();
}
void AirshipEncounterMover::LookAt() { GetTransform().LookAt(_target->Position()); }

void SimpleMover::Update() { GetTransform().MoveInWorld(_velocity * GetWorld().GetClock().Delta()); }

}  // namespace enemies

COMPONENT(enemies::AirshipEncounterMover)
COMPONENT(enemies::SimpleMover)
