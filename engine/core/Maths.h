#pragma once
// Left-handed space: x right, y up, z forward; degrees; yaw clockwise from above. A positive turn about x looks down.

#include "engine/core/Fields.h"

#include <algorithm>
#include <cmath>
#include <compare>

namespace engine {

constexpr float Pi = 3.14159265358979f;
constexpr float ToRadians = Pi / 180, ToDegrees = 180 / Pi;

struct Vector2 {
    float x = 0, y = 0;
    FIELDS(x, y)

    constexpr Vector2 operator+(Vector2 b) const { return {x + b.x, y + b.y}; }
    constexpr Vector2 operator-(Vector2 b) const { return {x - b.x, y - b.y}; }
    constexpr Vector2 operator*(Vector2 b) const { return {x * b.x, y * b.y}; }
    constexpr Vector2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vector2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vector2 operator-() const { return {-x, -y}; }
    constexpr Vector2& operator+=(Vector2 b) { return *this = *this + b; }
    constexpr Vector2& operator-=(Vector2 b) { return *this = *this - b; }
    constexpr Vector2& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(const Vector2&) const = default;
    constexpr float SqrLength() const { return x * x + y * y; }
    float Length() const { return std::sqrt(SqrLength()); }
    Vector2 Normalized() const {
        const float length = Length();
        return length > 1e-5f ? *this / length : Vector2{};
    }
};

struct Vector3 {
    float x = 0, y = 0, z = 0;
    FIELDS(x, y, z)

    constexpr Vector3 operator+(Vector3 b) const { return {x + b.x, y + b.y, z + b.z}; }
    constexpr Vector3 operator-(Vector3 b) const { return {x - b.x, y - b.y, z - b.z}; }
    constexpr Vector3 operator*(Vector3 b) const { return {x * b.x, y * b.y, z * b.z}; }
    constexpr Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
    constexpr Vector3 operator/(float f) const { return {x / f, y / f, z / f}; }
    constexpr Vector3 operator-() const { return {-x, -y, -z}; }
    constexpr Vector3& operator+=(Vector3 b) { return *this = *this + b; }
    constexpr Vector3& operator-=(Vector3 b) { return *this = *this - b; }
    constexpr Vector3& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(const Vector3&) const = default;
    constexpr float SqrLength() const { return x * x + y * y + z * z; }
    float Length() const { return std::sqrt(SqrLength()); }
    Vector3 Normalized() const {  // none for a vector without a direction
        const float length = Length();
        return length > 1e-5f ? *this / length : Vector3{};
    }
    constexpr Vector2 xz() const { return {x, z}; }
    constexpr Vector2 xy() const { return {x, y}; }

    static constexpr Vector3 One() { return {1, 1, 1}; }
    static constexpr Vector3 Up() { return {0, 1, 0}; }
    static constexpr Vector3 Right() { return {1, 0, 0}; }
    static constexpr Vector3 Forward() { return {0, 0, 1}; }
};

struct Vector4 {
    float x = 0, y = 0, z = 0, w = 0;
    FIELDS(x, y, z, w)
    constexpr bool operator==(const Vector4&) const = default;
};

constexpr Vector2 operator*(float f, Vector2 v) { return v * f; }
constexpr Vector3 operator*(float f, Vector3 v) { return v * f; }
constexpr float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr Vector3 Cross(Vector3 a, Vector3 b) {
    return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}
inline float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
inline float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }

inline float Clamp01(float value) { return value > 0 ? std::min(value, 1.f) : 0; }
// Blends hold their factor between 0 and 1.
template <class T>
T Lerp(T from, T to, float share) {
    return from + (to - from) * Clamp01(share);
}
constexpr Vector3 Abs(Vector3 v) { return {v.x < 0 ? -v.x : v.x, v.y < 0 ? -v.y : v.y, v.z < 0 ? -v.z : v.z}; }
constexpr Vector3 Clamp(Vector3 v, Vector3 low, Vector3 high) {  // by component
    return {std::clamp(v.x, low.x, high.x), std::clamp(v.y, low.y, high.y), std::clamp(v.z, low.z, high.z)};
}
float MoveTowards(float from, float to, float step);
Vector2 MoveTowards(Vector2 from, Vector2 to, float step);
Vector3 MoveTowards(Vector3 from, Vector3 to, float step);
Vector3 RotateTowards(Vector3 from, Vector3 to, float radians);  // keeps the length of `from`
float Angle(Vector3 a, Vector3 b);                               // 0 to 180
float SignedAngle(Vector3 from, Vector3 to, Vector3 axis);       // -180 to 180; 0 counts as positive
float DeltaAngle(float from, float to);                          // the shortest way, -180 to 180
bool About(float a, float b);                                    // equal to a relative 1e-6
bool About(Vector3 a, Vector3 b);                                // below 1e-5 apart

struct Quaternion {
    float x = 0, y = 0, z = 0, w = 1;
    FIELDS(x, y, z, w)

    static Quaternion Euler(Vector3 degrees);  // about z, then x, then y
    static Quaternion Euler(float x, float y, float z) { return Euler({x, y, z}); }
    static Quaternion About(Vector3 axis, float degrees);
    static Quaternion Look(Vector3 forward, Vector3 up = Vector3::Up());  // none for a zero forward
    static Quaternion FromTo(Vector3 from, Vector3 to);
    static Quaternion Slerp(Quaternion from, Quaternion to, float share);
    static Quaternion RotateTowards(Quaternion from, Quaternion to, float degrees);

    Vector3 EulerAngles() const;  // each in [0, 360)
    Quaternion Normalized() const;
    constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }
    constexpr bool operator==(const Quaternion&) const = default;
    constexpr Quaternion operator*(Quaternion b) const {
        return {w * b.x + x * b.w + y * b.z - z * b.y, w * b.y + y * b.w + z * b.x - x * b.z,
                w * b.z + z * b.w + x * b.y - y * b.x, w * b.w - x * b.x - y * b.y - z * b.z};
    }
    constexpr Vector3 operator*(Vector3 v) const {
        const Vector3 axis{x, y, z}, twice = Cross(axis, v) * 2.f;
        return v + twice * w + Cross(axis, twice);
    }
};
float Angle(Quaternion a, Quaternion b);

// Columns: right, up, forward, position. m[column][row].
struct Matrix {
    float m[4][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}, {0, 0, 0, 1}};

    static Matrix Place(Vector3 position, Quaternion rotation, Vector3 scale);
    Matrix operator*(const Matrix& b) const;
    Vector3 Point(Vector3 p) const {
        return {m[0][0] * p.x + m[1][0] * p.y + m[2][0] * p.z + m[3][0],
                m[0][1] * p.x + m[1][1] * p.y + m[2][1] * p.z + m[3][1],
                m[0][2] * p.x + m[1][2] * p.y + m[2][2] * p.z + m[3][2]};
    }
    Vector3 Direction(Vector3 d) const {
        return {m[0][0] * d.x + m[1][0] * d.y + m[2][0] * d.z, m[0][1] * d.x + m[1][1] * d.y + m[2][1] * d.z,
                m[0][2] * d.x + m[1][2] * d.y + m[2][2] * d.z};
    }
    Matrix Inverse() const;  // a flat axis (scale 0) stays flat: never infinite, never NaN
    Vector3 Position() const { return {m[3][0], m[3][1], m[3][2]}; }
};

struct Color {
    float r = 1, g = 1, b = 1, a = 1;
    FIELDS(r, g, b, a)
    // "#rrggbb", "#rrggbbaa", or a name of the palette. False, and as it was, for anything else.
    bool FromText(std::string_view text);
    static inline bool (*Palette)(std::string_view name, Color& color) = nullptr;  // filled by whoever has one

    static constexpr Color Clear() { return {0, 0, 0, 0}; }
    static constexpr Color White() { return {}; }
    static constexpr Color Black() { return {0, 0, 0, 1}; }
    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr Color operator+(Color c) const { return {r + c.r, g + c.g, b + c.b, a + c.a}; }
    constexpr Color operator-(Color c) const { return {r - c.r, g - c.g, b - c.b, a - c.a}; }
    constexpr Color operator*(Color c) const { return {r * c.r, g * c.g, b * c.b, a * c.a}; }
    constexpr Color operator*(float f) const { return {r * f, g * f, b * f, a * f}; }
    constexpr bool operator==(const Color&) const = default;
};

// Contains its lower edges only.
struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    FIELDS(x, y, width, height)

    constexpr Vector2 Min() const { return {x, y}; }
    constexpr Vector2 Max() const { return {x + width, y + height}; }
    constexpr Vector2 Size() const { return {width, height}; }
    constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }
    constexpr bool Contains(Vector2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
    constexpr bool operator==(const Rect&) const = default;
};

struct Bounds {
    Vector3 Center, Size;
    FIELDS(Center, Size)

    static Bounds Between(Vector3 a, Vector3 b);
    constexpr Vector3 Min() const { return Center - Size * 0.5f; }
    constexpr Vector3 Max() const { return Center + Size * 0.5f; }
    constexpr bool operator==(const Bounds&) const = default;
    bool Contains(Vector3 p) const;
    bool Meets(const Bounds& other) const;
    Vector3 ClosestPoint(Vector3 p) const;
    Bounds With(const Bounds& other) const;  // the least box around both
    Bounds Moved(const Matrix& by) const;
};

struct Ray {
    Vector3 Origin, Direction;
    Vector3 At(float distance) const { return Origin + Direction * distance; }
};
struct Plane {
    Vector3 Normal;
    float Distance = 0;  // Dot(Normal, point) + Distance is the point's height over the plane
    static Plane Through(Vector3 point, Vector3 normal);
    bool Hit(const Ray& ray, float& distance) const;  // false when the plane lies behind or beside the ray
};

}  // namespace engine
