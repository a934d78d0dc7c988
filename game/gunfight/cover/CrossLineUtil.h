#pragma once
#include "engine/core/Maths.h"

namespace gunfight {

// The line A x + B y + C = 0 through two points.
struct LineCoefficients {
    float A = 0, B = 0, C = 0;
    LineCoefficients(engine::Vector2 p1, engine::Vector2 p2)
        : A(p1.y - p2.y), B(p2.x - p1.x), C(p1.x * p2.y - p2.x * p1.y) {}
};

struct CrossLineUtil {
    // The foot of the perpendicular from a point to a line; no number where the line has no direction.
    static engine::Vector2 GetNormalCrossFromPointToLine(engine::Vector2 p, engine::Vector2 p1, engine::Vector2 p2) {
        const auto [a, b, c] = LineCoefficients(p1, p2);
        const float d = a * a + b * b;
        return {(b * (b * p.x - a * p.y) - a * c) / d, (a * (a * p.y - b * p.x) - b * c) / d};
    }
};

}  // namespace gunfight
