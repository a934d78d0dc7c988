#include "game/gunfight/player/GunFightPlayerShoot.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "game/actions/weapons/Aiming.h"
#include "game/gunfight/score/GunFightStatistics.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

engine::Hit GunFightPlayerShoot::Shoot() {
    constexpr float range = 500, radius = 0.1f;
    const engine::Ray ray = actions::RayOfAim(*engine::Camera::Main(_world));
    const auto hits =
        _world.Get<engine::Physics>().SweepAll(engine::Probe::Sphere(ray.Origin, radius), ray.Direction,
                                               {.Length = range, .Mask = engine::Layers::All(), .Triggers = false});
    for (const engine::Hit& hit : hits) {
        if (hit.Object()->Tag() == "Player") continue;
        auto* target = hit.Object()->Get<GunFightTarget>();
        _statistics.Shoot(target != nullptr);
        if (target) _targetHit.Fire(*target);
        return hit;
    }
    _statistics.Shoot(false);
    return {};
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPlayerShoot)
