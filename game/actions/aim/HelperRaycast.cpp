#include "game/actions/aim/HelperRaycast.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/TargetedEnemyChanged.h"
#include "game/actions/weapons/Aiming.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/table/Item.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"

#include <algorithm>

namespace actions {

void HelperRaycast::SetWeaponRange(const std::string& weapon) {
    const WeaponModel* model = _weaponModels.Get(weapon);
    _weaponDistance = model ? model->Range() : 0;
    _blowDistance = model && model->Type != WeaponModelType::LongRange ? _weaponDistance : 0;
}

void HelperRaycast::Tick() {
    if (++_pause < 3) return;
    _pause = 0;
    RayCast();
}

void HelperRaycast::RayCast() {
    const engine::Camera* eyes = engine::Camera::Main(_physics.GetWorld());
    _res = nullptr;
    if (!eyes) return;
    const int before = _currentEnemyTarget;
    _enemyTarget = false, _enemyHitPartTarget = nullptr, _currentEnemyTarget = 0;
    _interactivePoint = {};
    const engine::Ray ray = RayOfAim(*eyes);
    Look(ray);
    if (!_enemyTarget && _blowDistance > 0)
        if (const engine::Hit hit = AimBlow(_physics, ray, _blowDistance)) Target(*hit.Object());
    if (_currentEnemyTarget != before) _targetedEnemyChanged.Fire(_currentEnemyTarget);
}

void HelperRaycast::Look(const engine::Ray& ray) {
    static const int solid = engine::Layers::Number("Default"), enemy = engine::Layers::Number("Enemy");
    const float reach = std::max(_weaponDistance, RAYCAST_DISTANCE);
    const engine::Collider* around = nullptr;  // who looks at what lies in the grass doesn't mean the grass
    for (const engine::Hit& hit : _physics.RayAll(ray, {.Length = reach, .Mask = engine::Layers::All()})) {
        engine::SceneObject& object = *hit.Object();
        auto* marker = hit.Distance <= RAYCAST_DISTANCE ? object.GetAbove<loot::AbstractResComponentMarker>() : nullptr;
        if (around && (!marker || !around->Bounds().Contains(hit.Point))) return;
        if (marker) {
            _res = marker;
            if (!hit.Collider->Trigger()) return;
            around = hit.Collider.Get();
            continue;
        }
        if (object.Layer() == enemy) return Target(object);
        if (object.Layer() == solid && !hit.Collider->Trigger()) break;  // a point may hang before it
    }
    if (!around) LookForInteractivePoint(ray);
}

void HelperRaycast::Target(engine::SceneObject& part) {
    _enemyTarget = true, _enemyHitPartTarget = &part;
    const engine::SceneObject* whole = GetEnemyTarget();
    _currentEnemyTarget = (whole ? *whole : part).Id();
}

void HelperRaycast::LookForInteractivePoint(const engine::Ray& ray) {
    static const engine::Layers points{"UI", "InteractivePointButton"};
    static const engine::Layers seen = points | engine::Layers{"Default", "Enemy", "Wall"};
    const engine::Hit hit = _physics.Ray(ray, {.Length = INTERACTIVE_POINT_RAYCAST_DISTANCE, .Mask = seen});
    if (hit && points.Has(hit.Object()->Layer())) _interactivePoint = {hit.Object()->Id(), hit.Distance};
}

engine::SceneObject* HelperRaycast::GetEnemyTarget() const { return EnemyAbove(_enemyHitPartTarget.Get()); }

bool HelperRaycast::IsItemContains(items::ThingUse tool) const {
    if (!_res) return false;
    const std::vector<std::string>& tools = _res->Tools;
    const auto takes = [&](const std::string& each) { return std::ranges::find(tools, each) != tools.end(); };
    if (tool == items::ThingUse::None) return tools.empty();
    if (tool == items::ThingUse::Axe) return takes("BigAxe") || takes("BigAxe2");
    return takes(engine::ToText(tool));
}

}  // namespace actions

SERVICE(actions::HelperRaycast)
