/*
 * Stateless helpers for vectors, angles in degrees, plane geometry, number parsing and grid sizes.
 */
#include "game/framework/dormant/MathUtils.h"

#include "engine/core/Text.h"

#include <cmath>

namespace framework {

engine::Vector2 VectorHelpers::Abs(engine::Vector2 v) { return {std::abs(v.x), std::abs(v.y)}; }
engine::Vector3 VectorHelpers::Abs(engine::Vector3 v) { return {std::abs(v.x), std::abs(v.y), std::abs(v.z)}; }
engine::Vector2 VectorHelpers::Round(engine::Vector2 v) { return {engine::Round(v.x), engine::Round(v.y)}; }
engine::Vector3 VectorHelpers::Round(engine::Vector3 v) {
    return {engine::Round(v.x), engine::Round(v.y), engine::Round(v.z)};
}

float MathUtils::PointDirection(engine::Vector2 from, engine::Vector2 to) {
    // atan2 gives -180 to 180; adding 360 and taking the remainder lifts the negative half.
    // Straight down is -90, so 270; straight right is 360, so 0.
    return std::fmod(360 + std::atan2(to.y - from.y, to.x - from.x) * engine::ToDegrees, 360.f);
}

float MathUtils::Sin(float degrees, float length) { return std::sin(degrees * engine::ToRadians) * length; }
float MathUtils::Cos(float degrees, float length) { return std::cos(degrees * engine::ToRadians) * length; }

float MathUtils::GetAngle(float current, float to) {
    // The sine drops full turns and the arcsine folds the rest: a difference of 350 gives -10, one
    // of 170 gives 10.
    return std::asin(std::sin((to - current) * engine::ToRadians)) * engine::ToDegrees;
}
float MathUtils::SetAngle(float current, float to, float speed) {
    return current + std::min(GetAngle(current, to), speed);
}

// Counts the edges crossed by a ray to the right; an odd number means inside. Comparing with <= at
// both ends counts a shared corner once and skips level edges, so b.y - a.y is never zero. An
// empty polygon contains nothing.
bool MathUtils::ContainsPoint(const std::vector<engine::Vector2>& polygon, engine::Vector2 point) {
    bool inside = false;
    for (std::size_t i = 0, j = polygon.size() - 1; i < polygon.size(); j = i++) {
        const engine::Vector2 a = polygon[i], b = polygon[j];
        if ((a.y <= point.y) != (b.y <= point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x)
            inside = !inside;
    }
    return inside;
}

bool MathUtils::LineIntersect(engine::Vector3& meeting, engine::Vector3 point1, engine::Vector3 direction1,
                              engine::Vector3 point2, engine::Vector3 direction2) {
    const engine::Vector3 between = point2 - point1, a = Cross(direction1, direction2), b = Cross(between, direction2);
    // The first test asks whether both lines share a plane, the second whether they aren't
    // parallel, which also keeps the division below from zero. From the origin along x, and from
    // (2, -1, 0) along y, the quotient is 2 and they meet at (2, 0, 0).
    const bool meet = std::abs(Dot(between, a)) < 0.0001f && a.SqrLength() > 0.0001f;
    meeting = meet ? point1 + direction1 * (Dot(b, a) / a.SqrLength()) : engine::Vector3{};
    return meet;
}

// The comma returns the parameter after the parser had its chance to overwrite it.
float MathUtils::Parse(std::string_view text, float otherwise) { return engine::Parse(text, otherwise), otherwise; }
int MathUtils::Parse(std::string_view text, int otherwise) { return engine::Parse(text, otherwise), otherwise; }

// The larger count comes first, whichever side is longer. For 12 pieces on 200 by 100, rows go 2,
// 4, 6 until 0.5 * 6 * 6 = 18 is enough, giving 6 and 3. All arguments must be positive.
engine::Vector2 MathUtils::GetRowsAndCols(int pieces, float width, float height) {
    const float longer = std::max(width / height, height / width), shorter = std::min(width / height, height / width);
    float rows = longer * std::floor(std::sqrt(float(pieces)) / longer);
    while (shorter * rows * rows < float(pieces)) rows += longer;
    return {rows, shorter * rows};
}

}  // namespace framework
