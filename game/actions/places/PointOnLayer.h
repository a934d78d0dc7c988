#pragma once
#include "engine/core/Maths.h"
#include "engine/physics/Layers.h"

#include <optional>

namespace engine {
class Physics;
class Random;
}  // namespace engine

namespace actions {

// The ground under a point.
struct PointOnLayer {
    // Looks down as far below height zero as the point lies above it. A point at zero or lower has no result.
    static std::optional<engine::Vector3> Get(const engine::Physics& physics, engine::Vector3 point,
                                              engine::Layers mask);

    // Somewhere between two circles, tried 1 + `tries` times; else the middle itself.
    static engine::Vector3 RandomInCircle(engine::Random& random, const engine::Physics& physics, engine::Layers mask,
                                          engine::Vector3 center, float radius, float innerRadius, int tries,
                                          int startHeight);
};

struct Geometry {
    static float GetAngleBetweenVectors(engine::Vector3 a, engine::Vector3 b);  // positive clockwise, seen from above
};

}  // namespace actions
