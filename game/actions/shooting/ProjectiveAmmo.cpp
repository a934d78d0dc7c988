/*
 * Flies an arrow along a straight line to a fixed end point, hands it to the physics body on
 * arrival, and pins it to what it meets. Shoot needs a parent to be set, because it stores the end
 * point in the parent's space. Update then moves the arrow frame by frame, while contacts from
 * OnEnter and OnTouch both end in Hit. Hit sets _isStuck, which nothing here clears, so one arrow
 * calls its callback at most once.
 */
#include "game/actions/shooting/ProjectiveAmmo.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/actions/weapons/Aiming.h"

#include <algorithm>

namespace actions {

using engine::Layers;

void ProjectiveAmmo::SetSolid(bool solid) {
    for (engine::Collider* each : Object().GetAllBelow<engine::Collider>()) each->SetEnabled(solid);
}
void ProjectiveAmmo::Init(engine::Transform& parent, FxSpawner& fx) {
    GetTransform().SetParent(&parent);
    _fx = &fx;
}

void ProjectiveAmmo::Shoot(const engine::Ray& ray, float range, engine::Callback<engine::SceneObject&> onHit) {
    // The bow is held below his eyes: straight ahead from there it would fly past what is small.
    constexpr float near = 2;
    const engine::Hit aimed =
        GetWorld().Get<engine::Physics>().Ray(ray, {.Length = range, .Mask = {"Default", "Enemy"}, .Triggers = false});
    const engine::Vector3 place = GetTransform().Position();
    // A target 10 m away is aimed at directly, one at 0.5 m is treated as if it were 2 m along the
    // ray, and with nothing hit the arrow aims at the ray's far end.
    const engine::Vector3 way = (ray.At(aimed ? std::max(aimed.Distance, near) : range) - place).Normalized();
    GetTransform().LookAt(place + way);
    Get<engine::Body>()->SetKinematic(true);
    SetSolid(true);
    // The range is measured from the arrow, not from the eyes. Kept in the parent's space, the
    // path moves along with a parent that moves during the flight.
    _endPoint = GetTransform().Parent()->PointToLocal(place + way * range);
    _speed = 0;
    _onHit = std::move(onHit);
    _isShoot = true;
}
void ProjectiveAmmo::Update() {
    constexpr float near = 0.1f;
    if (!_isShoot) return;
    const float seconds = GetWorld().GetClock().Delta();
    // With an acceleration of 2 and a top speed of 2, the arrow moves at 1 after half a second and
    // stays at 2 from the first second on.
    _speed = std::min(_speed + _acceleration * seconds, _maxSpeed);
    GetTransform().SetLocalPosition(MoveTowards(GetTransform().LocalPosition(), _endPoint, _speed * seconds));
    if (Distance(GetTransform().LocalPosition(), _endPoint) >= near) return;
    _isShoot = false;
    // From here the body carries the arrow on at the speed of its last step, so it doesn't stop
    // dead at the end point.
    Get<engine::Body>()->SetKinematic(false);
    Get<engine::Body>()->SetVelocity(GetTransform().Forward() * _speed);
}

// --- What it meets ---

void ProjectiveAmmo::OnEnter(engine::Collider& other) {
    constexpr float reach = 5;
    static const int enemies = Layers::Number("Enemy");
    engine::SceneObject& enemy = other.Object();
    if (enemy.Layer() != enemies) return;
    const engine::Vector3 place = GetTransform().Position();
    // This event brings no contact point, so a ray towards the enemy's origin looks for its
    // surface. If it finds none within 5 m, the arrow's own place serves.
    const engine::Hit skin =
        GetWorld().Get<engine::Physics>().Ray({place, enemy.GetTransform().Position() - place},
                                              {.Length = reach, .Mask = Layers::Of(enemies), .Triggers = false});
    Hit(enemy, skin ? skin.Point : place);
}
void ProjectiveAmmo::OnTouch(engine::Collider& other, engine::Vector3 point) {
    if (other.Object().Layer() != Layers::Number("ForEnemy")) Hit(other.Object(), point);
}

void ProjectiveAmmo::Hit(engine::SceneObject& object, engine::Vector3 point) {
    static const Layers passed{"ColliderBarier", "Ignore Raycast"};
    static const int stations = Layers::Number("Station");
    // For a layer that lets arrows pass, this returns before _isShoot is cleared, so the flight
    // goes on.
    if (_isStuck || passed.Has(object.Layer())) return;
    _isShoot = false;
    if (object.Layer() == stations) {
        // On a station that isn't wood the arrow is switched off, and the callback isn't called.
        if (object.Tag() != "Wood") return Object().SetActive(false);
        const engine::Ray ahead{GetTransform().Position(), GetTransform().Forward()};
        if (const engine::Hit wood = GetWorld().Get<engine::Physics>().Ray(ahead, {1, Layers::Of(stations)}))
            point = wood.Point;
    }
    if (object.Tag() == "Sand" && _fx) _fx->SpawnGraphicFx("Sand", GetTransform().Position());

    _isStuck = true;
    Get<engine::Body>()->SetKinematic(true);
    // Without colliders the stuck arrow meets nothing more. As a child of what it struck, it then
    // moves along with it.
    SetSolid(false);
    GetTransform().SetParent(&object.GetTransform());
    GetTransform().SetPosition(point);
    constexpr float drop = 14;  // degrees: else who shot it sees no more than its end
    GetTransform().SetRotation(GetTransform().Rotation() * engine::Quaternion::About(engine::Vector3::Right(), drop));
    // A limb is traded for the whole enemy or barrel above it; if there is none, the callback gets
    // the object that was struck.
    engine::SceneObject* whole = object.Layer() == Layers::Number("Enemy") ? TargetAbove(&object) : nullptr;
    _onHit(whole ? *whole : object);
}

}  // namespace actions

COMPONENT(actions::ProjectiveAmmo)
