/*
 * Each shot looks twice along the aim: a thin ray finds the first thing not tagged Player, then a
 * thicker sweep seeks a target no farther away than that. The shot is counted once, as accurate or
 * not. A target found is told to the signal and returned in place of the ray's hit.
 */
#include "game/gunfight/player/GunFightPlayerShoot.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "game/actions/weapons/Aiming.h"
#include "game/gunfight/score/GunFightStatistics.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

// A target may be missed by a hand's breadth, but what the shot only passes doesn't stop it.
engine::Hit GunFightPlayerShoot::Shoot() {
    constexpr float range = 500, radius = 0.1f;
    const engine::Ray ray = actions::RayOfAim(*engine::Camera::Main(_world));
    const engine::Search all{.Length = range, .Mask = engine::Layers::All(), .Triggers = false};
    const auto& physics = _world.Get<engine::Physics>();
    engine::Hit end;
    for (const engine::Hit& hit : physics.RayAll(ray, all))
        if (hit.Object()->Tag() != "Player") {
            end = hit;
            break;
        }
    for (const engine::Hit& hit : physics.SweepAll(engine::Probe::Sphere(ray.Origin, radius), ray.Direction, all)) {
        auto* target = hit.Object()->Get<GunFightTarget>();
        // With a wall at 10, a target at 12 is skipped. If the ray met nothing, distance doesn't
        // matter and the first target of the sweep counts.
        if (!target || (end && hit.Distance > end.Distance)) continue;
        _statistics.Shoot(true);
        _targetHit.Fire(*target);
        return hit;
    }
    _statistics.Shoot(false);
    return end;
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPlayerShoot)
