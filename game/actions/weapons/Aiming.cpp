/*
 * Finds what a weapon strikes along the line of sight, and climbs from the part struck to the
 * object that counts as the target. AimBlow builds on AimAtEnemy: it tries straight ahead first,
 * then towards enemy colliders within range. The layer decides what a sweep can find, while the
 * tag decides what is an enemy.
 */
#include "game/actions/weapons/Aiming.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"

namespace actions {

engine::Ray RayOfAim(const engine::Camera& eyes) { return eyes.RayThrough(eyes.PictureSize() / 2); }

engine::Hit AimAtEnemy(const engine::Physics& physics, const engine::Ray& ray, float range) {
    constexpr float thick = 0.05f;
    // A thin ball is swept instead of a bare ray, so a shot that just grazes an enemy still
    // counts.
    const engine::Hit hit =
        physics.Sweep(engine::Probe::Sphere(ray.Origin, thick), ray.Direction, {.Length = range, .Mask = {"Enemy"}});
    if (!hit) return {};
    const engine::Hit before =
        physics.Ray(ray, {.Length = Distance(ray.Origin, hit.Point), .Mask = engine::Layers::All(), .Triggers = false});
    // Only the first thing on the ray before the hit is judged: on the Default layer it hides the
    // enemy, on another layer it doesn't.
    return before && before.Object()->Layer() == engine::Layers::Number("Default") ? engine::Hit() : hit;
}

engine::Hit AimBlow(const engine::Physics& physics, const engine::Ray& ray, float range) {
    constexpr float ahead = 0.94f, lowest = 0.8f;   // 20 degrees to each side; how much further down he strikes
    const auto strike = [&](engine::Vector3 way) {  // barrels and baits lie on the enemies' layer, too
        const engine::Hit hit = AimAtEnemy(physics, {ray.Origin, way}, range);
        return hit && EnemyAbove(hit.Object()) ? hit : engine::Hit();
    };
    if (const engine::Hit hit = strike(ray.Direction)) return hit;
    for (const engine::Collider* part :
         physics.Overlap(engine::Probe::Sphere(ray.Origin, range), {.Mask = {"Enemy"}, .Triggers = false})) {
        const engine::Vector3 way = (part->Bounds().Center - ray.Origin).Normalized();
        // Both directions have length 1, so this compares heights. For a level gaze and a target
        // 1.2 m below and 1.6 m ahead, way.y is -0.6 and down is 0.6, which passes. A target above
        // the gaze gives a negative value and is left out.
        const float down = ray.Direction.y - way.y;
        if (down < 0 || down > lowest || Dot(way.xz().Normalized(), ray.Direction.xz().Normalized()) < ahead) continue;
        // The centre of a collider is only a direction to try: strike still rejects walls and
        // things that are no enemies. The first that passes wins, not the nearest.
        if (const engine::Hit hit = strike(way)) return hit;
    }
    return {};
}

// A head's tag contains "Enemy" too, but it is only a part, so the climb must go on from it to the
// body.
static bool IsEnemy(const std::string& tag) { return tag.find("Enemy") != std::string::npos && tag != "EnemyHead"; }

engine::SceneObject* EnemyAbove(engine::SceneObject* part) {
    while (part && !IsEnemy(part->Tag())) part = part->Parent();
    return part;
}
engine::SceneObject* TargetAbove(engine::SceneObject* part) {
    while (part && !IsEnemy(part->Tag()) && part->Tag().find("Barrel") == std::string::npos) part = part->Parent();
    return part;
}

void Misses::Count(creatures::AdaptiveDifficultySignal& difficulty) {
    constexpr int forgiven = 3;
    if (++_miss <= forgiven) return;
    // Only the fourth miss sets the count back, so hits in between don't.
    _miss = 0;
    difficulty.Fire(creatures::AdaptiveDifficultyTypes::Miss3Plus);
}

}  // namespace actions
