#include "game/enemies/turrets/TurretAreaOfEffect.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"

namespace enemies {

void RectangleAreaOfEffect::SetDistance(float distance) {
    const engine::Vector3 size = _areaCollider->Size(), center = _areaCollider->Center();
    _areaCollider->SetSize({size.x, size.y, distance});
    _areaCollider->SetCenter({center.x, center.y, distance / 2});
}

}  // namespace enemies

COMPONENT(enemies::RectangleAreaOfEffect)
