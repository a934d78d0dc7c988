#pragma once
#include "engine/core/Maths.h"

#include <string_view>
#include <vector>

namespace framework {

struct VectorHelpers {
    static engine::Vector2 Abs(engine::Vector2 v);
    static engine::Vector3 Abs(engine::Vector3 v);
    static engine::Vector2 Round(engine::Vector2 v);  // halves to even
    static engine::Vector3 Round(engine::Vector3 v);
    static engine::Vector3 Swap(engine::Vector3 v) { return {v.z, v.y, v.x}; }
};

// In the plane, with angles in degrees, counted against the clock from the right.
struct MathUtils {
    static float PointDirection(engine::Vector2 from, engine::Vector2 to);  // [0, 360)
    static float Sin(float degrees, float length);
    static float Cos(float degrees, float length);
    static float Rotate(float degrees, float length) { return Cos(degrees, length); }
    static engine::Vector2 Vector2(float degrees, float length) { return {Cos(degrees, length), Sin(degrees, length)}; }
    template <class T>
    static T Range(T value, T min, T max) {
        return std::max(min, std::min(max, value));
    }
    static float GetAngle(float current, float to);               // -90 to 90
    static float SetAngle(float current, float to, float speed);  // a turn back isn't limited
    static bool ContainsPoint(const std::vector<engine::Vector2>& polygon, engine::Vector2 point);
    // Where two lines meet; false, and the zero vector, for parallel ones and for those that pass each other.
    static bool LineIntersect(engine::Vector3& meeting, engine::Vector3 point1, engine::Vector3 direction1,
                              engine::Vector3 point2, engine::Vector3 direction2);
    static float Parse(std::string_view text, float otherwise);
    static int Parse(std::string_view text, int otherwise);
    static engine::Vector2 GetRowsAndCols(int pieces, float width, float height);
};

}  // namespace framework
