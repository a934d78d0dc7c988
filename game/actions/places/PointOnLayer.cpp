/*
 * Finds ground by casting rays straight down, and measures signed angles between vectors.
 * RandomInCircle calls Get from random places around a centre until one ray meets the mask, and
 * falls back to the centre itself.
 */
#include "game/actions/places/PointOnLayer.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/physics/Physics.h"

namespace actions {
namespace {

using engine::Vector3;

std::string Write(Vector3 v) {
    return "(" + engine::ToText(v.x) + ", " + engine::ToText(v.y) + ", " + engine::ToText(v.z) + ")";
}

}  // namespace

std::optional<Vector3> PointOnLayer::Get(const engine::Physics& physics, Vector3 point, engine::Layers mask) {
    if (mask.Empty()) {
        engine::LogError("Can't find layer = '" + engine::Layers::Name(0) + "'");
        return std::nullopt;
    }
    if (point.y <= 0) return std::nullopt;
    // From y = 10 the ray is 20 long and ends at y = -10, so ground deeper than that isn't found.
    const engine::Hit hit = physics.Ray({point, -Vector3::Up()}, {.Length = 2 * point.y, .Mask = mask});
    return hit ? std::optional(hit.Point) : std::nullopt;
}

Vector3 PointOnLayer::RandomInCircle(engine::Random& random, const engine::Physics& physics, engine::Layers mask,
                                     Vector3 center, float radius, float innerRadius, int tries, int startHeight) {
    const Vector3 middle{engine::Round(center.x), engine::Round(center.y), engine::Round(center.z)};
    std::string tried;
    for (int i = 0; i <= tries; ++i) {
        const engine::Vector2 offset = random.InCircle() * random.Float(innerRadius, radius);
        // The height counts from the rounded centre: with center.y = 3 and startHeight = 50 the
        // ray starts at 53. The sum must be above zero, or Get gives up without casting.
        const Vector3 from = middle + Vector3{offset.x, static_cast<float>(startHeight), offset.y};
        if (const auto point = Get(physics, from, mask)) return *point;
        tried += " " + Write({offset.x, 0, offset.y});
    }
    engine::LogError("Can't generate point around " + Write(center) + " for " + engine::ToText(tries) +
                     " attempts. Return centr." + tried);
    return center;
}

float Geometry::GetAngleBetweenVectors(Vector3 a, Vector3 b) {
    // The sign comes from the y of the cross product: from (0, 0, 1) to (1, 0, 0) it is 1, so the
    // quarter turn is positive, and the other way round negative.
    return engine::Angle(a, b) * (engine::Cross(a, b).y < 0 ? -1.f : 1.f);
}

}  // namespace actions
