/*
 * Settles a shot at once along the ray of aim from the main camera. The environment is asked
 * first, then an enemy is looked for, and the ground only matters if neither was met. Without a
 * camera nothing happens, and no miss is counted.
 */
#include "game/actions/shooting/FirearmsShooter.h"

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/world/objects/EnvironmentMobileHitManager.h"

namespace actions {

void FirearmsShooter::PreShoot(float range, engine::Callback<engine::SceneObject&> onHit) {
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes) return;
    const engine::Ray ray = RayOfAim(*eyes);
    _fxSpawner->Spawn("SurvivalPlayerShot", *_fxPlace);
    // Runs even if an enemy is hit afterwards; its result only decides whether HitGround is
    // called.
    const bool pushed = _environment->CheckHit(ray, range, true);
    const engine::Hit hit = AimAtEnemy(GetWorld().Get<engine::Physics>(), ray, range);
    if (engine::SceneObject* target = hit ? TargetAbove(hit.Object()) : nullptr) return onHit(*target);
    if (!pushed) HitGround(ray, range);
    _misses.Count(*_adaptiveDifficulty);
}
void FirearmsShooter::HitGround(const engine::Ray& ray, float range) {
    const engine::Hit hit = GetWorld().Get<engine::Physics>().Ray(ray, {range, {"ResOnIsland", "Default"}});
    // The tag is also the name of the effect, so another surface here needs an effect of the same
    // name.
    if (hit && (hit.Object()->Tag() == "Sand" || hit.Object()->Tag() == "Wood"))
        _fxSpawner->Spawn(hit.Object()->Tag(), hit.Point);
}

}  // namespace actions

COMPONENT(actions::FirearmsShooter)
