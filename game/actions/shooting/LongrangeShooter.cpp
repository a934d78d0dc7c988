/*
 * Shows an arrow while the bow is drawn and sends off a real one when it is shot. PreShoot makes
 * the shown arrow, LateUpdate bends the string towards it, and Shoot removes it and launches the
 * projectile with the onHit callback. Disable returns to the undrawn state and can be called at
 * any time.
 */
#include "game/actions/shooting/LongrangeShooter.h"

#include "engine/render/Camera.h"
#include "engine/render/Line.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/shooting/ProjectiveAmmo.h"
#include "game/actions/weapons/Aiming.h"

namespace actions {

void LongrangeShooter::PreShoot(float, engine::Callback<engine::SceneObject&>) {
    Disable();
    engine::SceneObject* place = GetWorld().FindTagged("ArrowPlace");
    const engine::SceneObject* arrow = _animationPrefab ? _animationPrefab.Get() : &_myAmmoPrefab->Object();
    // Without a place tagged ArrowPlace no arrow is shown, and LateUpdate keeps the string
    // straight.
    if (place) _arrowAnimation = &engine::Instantiate(*arrow, place);
}
void LongrangeShooter::LateUpdate() {
    constexpr float near = 0.14f;
    const engine::Vector3 above = _upperEnd->Position(), below = _lowerEnd->Position();
    engine::Vector3 middle = Lerp(above, below, 0.5f);
    if (_arrowAnimation) {
        engine::Transform& arrow = _arrowAnimation->GetTransform();
        arrow.LookAt(_placeForAmmo->Position());
        // Once the arrow has come within 0.14 of the string's middle, the flag stays set until
        // Disable, so the string follows however far it is pulled.
        _isOnString |= Distance(arrow.Position(), middle) < near;
        if (_isOnString) middle = arrow.Position();
    }
    _string->SetPoints({above, middle, below});
}
void LongrangeShooter::Disable() {
    if (_arrowAnimation) _arrowAnimation->Destroy();
    _arrowAnimation = nullptr;
    _isOnString = false;
}

void LongrangeShooter::Shoot(float range, engine::Callback<engine::SceneObject&> onHit) {
    constexpr float seconds = 15;
    // Comes before the camera check, so the shown arrow goes away even if no shot follows.
    Disable();
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes) return;
    if (!_parent) _parent = &GetWorld().Make("Ammo");
    // Below what carries him: else an arrow from a barge in flight would fall behind what he aims at.
    const auto* player = GetWorld().Find<Movement>();
    // Set anew for each shot, since _parent is made once and kept while the player's own parent
    // may change.
    _parent->GetTransform().SetParent(player ? player->GetTransform().Parent() : nullptr);
    auto& arrow = engine::Instantiate(*_myAmmoPrefab, &_placeForAmmo->Object());
    arrow.Init(_parent->GetTransform(), *_fxSpawner);
    arrow.Shoot(RayOfAim(*eyes), range, std::move(onHit));
    arrow.Object().Destroy(seconds);
    _noiseHappened->Fire(NoiseType::ShootBow);
}

}  // namespace actions

COMPONENT(actions::LongrangeShooter)
