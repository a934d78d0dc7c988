#include "engine/core/Maths.h"

#include "engine/core/Log.h"

#include <charconv>
#include <numbers>

namespace engine {

float MoveTowards(float from, float to, float step) {
    return std::abs(to - from) <= step ? to : to > from ? from + step : from - step;
}

template <class Vector>
static Vector Towards(Vector from, Vector to, float step) {
    const Vector way = to - from;
    const float length = way.Length();
    return length <= step || length == 0 ? to : from + way * (step / length);
}
Vector2 MoveTowards(Vector2 from, Vector2 to, float step) { return Towards(from, to, step); }
Vector3 MoveTowards(Vector3 from, Vector3 to, float step) { return Towards(from, to, step); }

// About what one turns from one direction to another; any that fits where they are opposite.
static Vector3 AxisBetween(Vector3 from, Vector3 to) {
    from = from.Normalized();
    const Vector3 axis = Cross(from, to.Normalized());
    if (axis.SqrLength() > 1e-12f) return axis;
    return Cross(from, std::abs(from.y) < 0.9f ? Vector3::Up() : Vector3::Right());
}

Vector3 RotateTowards(Vector3 from, Vector3 to, float radians) {
    const Vector3 aim = to.Normalized();
    if (aim == Vector3{}) return from;
    if (Angle(from, to) * ToRadians <= radians) return aim * from.Length();
    return Quaternion::About(AxisBetween(from, to), radians * ToDegrees) * from;
}

// By the tangent: the cosine of a small angle is 1.
float Angle(Vector3 a, Vector3 b) { return std::atan2(Cross(a, b).Length(), Dot(a, b)) * ToDegrees; }

float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) {
    return Angle(from, to) * (Dot(axis, Cross(from, to)) < 0 ? -1.f : 1.f);
}

float DeltaAngle(float from, float to) {
    const float delta = std::fmod(to - from, 360.f);
    return delta > 180 ? delta - 360 : delta < -180 ? delta + 360 : delta;
}

bool About(float a, float b) { return std::abs(a - b) < std::max(1e-6f * std::max(std::abs(a), std::abs(b)), 1e-37f); }
bool About(Vector3 a, Vector3 b) { return (a - b).SqrLength() < 1e-5f * 1e-5f; }

// Here and in EulerAngles the steps between are double, so that an angle reads back as it was set.
Quaternion Quaternion::About(Vector3 axis, float degrees) {
    axis = axis.Normalized();
    const double half = degrees * (std::numbers::pi / 360);
    const float sine = static_cast<float>(std::sin(half));
    return {axis.x * sine, axis.y * sine, axis.z * sine, static_cast<float>(std::cos(half))};
}

Quaternion Quaternion::Euler(Vector3 degrees) {
    return About(Vector3::Up(), degrees.y) * About(Vector3::Right(), degrees.x) * About(Vector3::Forward(), degrees.z);
}

Quaternion Quaternion::Look(Vector3 forward, Vector3 up) {
    const Vector3 z = forward.Normalized();
    if (z == Vector3{}) return {};
    Vector3 x = Cross(up, z).Normalized();
    if (x == Vector3{})
        x = Cross(std::abs(z.y) < 0.9f ? Vector3::Up() : Vector3::Forward() * -std::copysign(1.f, z.y), z).Normalized();
    const Vector3 y = Cross(z, x);
    const float trace = x.x + y.y + z.z;
    Quaternion q;
    if (trace > 0) {
        const float s = std::sqrt(trace + 1) * 2;
        q = {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    } else if (x.x > y.y && x.x > z.z) {
        const float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        q = {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    } else if (y.y > z.z) {
        const float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        q = {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    } else {
        const float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
        q = {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
    }
    return q.Normalized();
}

Quaternion Quaternion::FromTo(Vector3 from, Vector3 to) { return About(AxisBetween(from, to), Angle(from, to)); }

Quaternion Quaternion::Slerp(Quaternion from, Quaternion to, float share) {
    float dot = from.x * to.x + from.y * to.y + from.z * to.z + from.w * to.w;
    const float sign = dot < 0 ? -1.f : 1.f;
    dot *= sign;
    share = Clamp01(share);
    float a = 1 - share, b = share * sign;
    if (dot < 0.9995f) {
        const float angle = std::acos(dot), sine = std::sin(angle);
        a = std::sin((1 - share) * angle) / sine;
        b = std::sin(share * angle) / sine * sign;
    }
    return Quaternion{from.x * a + to.x * b, from.y * a + to.y * b, from.z * a + to.z * b, from.w * a + to.w * b}
        .Normalized();
}

Quaternion Quaternion::RotateTowards(Quaternion from, Quaternion to, float degrees) {
    const float angle = Angle(from, to);
    return angle <= degrees || angle == 0 ? to : Slerp(from, to, degrees / angle);
}

Vector3 Quaternion::EulerAngles() const {
    const double x = this->x, y = this->y, z = this->z, w = this->w;
    auto degrees = [](double sine, double cosine) {
        const double turn = std::atan2(sine, cosine) * (180 / std::numbers::pi);
        const float turned = static_cast<float>(turn < 0 ? turn + 360 : turn);
        return turned < 360 ? turned + 0.f : 0.f;  // never -0
    };
    const double forwardX = 2 * (x * z + w * y), forwardY = 2 * (y * z - w * x),
                 forwardZ = w * w - x * x - y * y + z * z;
    const double level = std::hypot(forwardX, forwardZ);
    const float pitch = degrees(-forwardY, level);
    if (level < 1e-5)  // straight up or down: all turn is yaw
        return {pitch, degrees(2 * (w * y - x * z), w * w + x * x - y * y - z * z), 0};
    return {pitch, degrees(forwardX, forwardZ), degrees(2 * (x * y + w * z), w * w - x * x + y * y - z * z)};
}

Quaternion Quaternion::Normalized() const {
    const float length = std::sqrt(x * x + y * y + z * z + w * w);
    return length < 1e-12f ? Quaternion{} : Quaternion{x / length, y / length, z / length, w / length};
}

float Angle(Quaternion a, Quaternion b) {
    const Quaternion between = a.Inverse() * b;
    const float sine = std::sqrt(between.x * between.x + between.y * between.y + between.z * between.z);
    return 2 * std::atan2(sine, std::abs(between.w)) * ToDegrees;
}

Matrix Matrix::Place(Vector3 position, Quaternion rotation, Vector3 scale) {
    const Vector3 x = rotation * Vector3{scale.x, 0, 0}, y = rotation * Vector3{0, scale.y, 0},
                  z = rotation * Vector3{0, 0, scale.z};
    return {{{x.x, x.y, x.z, 0}, {y.x, y.y, y.z, 0}, {z.x, z.y, z.z, 0}, {position.x, position.y, position.z, 1}}};
}

Matrix Matrix::operator*(const Matrix& b) const {
    Matrix result;
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 4; ++row) {
            float sum = 0;
            for (int k = 0; k < 4; ++k) sum += m[k][row] * b.m[column][k];
            result.m[column][row] = sum;
        }
    return result;
}

Matrix Matrix::Inverse() const {
    const Vector3 x{m[0][0], m[0][1], m[0][2]}, y{m[1][0], m[1][1], m[1][2]}, z{m[2][0], m[2][1], m[2][2]};
    const Vector3 yz = Cross(y, z), zx = Cross(z, x), xy = Cross(x, y);
    const float determinant = Dot(x, yz);
    Matrix result;
    if (std::abs(determinant) > 1e-30f) {
        const Vector3 rows[3] = {yz / determinant, zx / determinant, xy / determinant};
        for (int row = 0; row < 3; ++row) {
            result.m[0][row] = rows[row].x;
            result.m[1][row] = rows[row].y;
            result.m[2][row] = rows[row].z;
        }
    } else {  // flat: each axis by itself, one without length answers 0
        const Vector3 columns[3] = {x, y, z};
        for (int row = 0; row < 3; ++row) {
            const float sqr = columns[row].SqrLength();
            const Vector3 back = sqr > 1e-30f ? columns[row] / sqr : Vector3{};
            result.m[0][row] = back.x;
            result.m[1][row] = back.y;
            result.m[2][row] = back.z;
        }
    }
    const Vector3 origin = result.Direction(Position());
    result.m[3][0] = -origin.x, result.m[3][1] = -origin.y, result.m[3][2] = -origin.z;
    return result;
}

bool Color::FromText(std::string_view text) {
    if (!text.starts_with('#')) {
        if (Palette && Palette(text, *this)) return true;
        LogWarning("no such colour: " + std::string(text));
        return false;
    }
    std::uint32_t bits = 0;
    const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16);
    if (error != std::errc() || end != text.data() + text.size() || (text.size() != 7 && text.size() != 9)) {
        LogWarning("no such colour: " + std::string(text));
        return false;
    }
    if (text.size() == 7) bits = bits << 8 | 0xff;
    auto part = [&](int shift) { return static_cast<float>(bits >> shift & 0xff) / 255; };
    *this = {part(24), part(16), part(8), part(0)};
    return true;
}

Bounds Bounds::Between(Vector3 a, Vector3 b) {
    return {(a + b) * 0.5f, {std::abs(a.x - b.x), std::abs(a.y - b.y), std::abs(a.z - b.z)}};
}

bool Bounds::Contains(Vector3 p) const {
    const Vector3 low = Min(), high = Max();
    return p.x >= low.x && p.y >= low.y && p.z >= low.z && p.x <= high.x && p.y <= high.y && p.z <= high.z;
}

bool Bounds::Meets(const Bounds& other) const {
    const Vector3 apart = Center - other.Center, reach = (Size + other.Size) * 0.5f;
    return std::abs(apart.x) <= reach.x && std::abs(apart.y) <= reach.y && std::abs(apart.z) <= reach.z;
}

Vector3 Bounds::ClosestPoint(Vector3 p) const {
    const Vector3 low = Min(), high = Max();
    return {std::clamp(p.x, low.x, high.x), std::clamp(p.y, low.y, high.y), std::clamp(p.z, low.z, high.z)};
}

Bounds Bounds::With(const Bounds& other) const {
    const Vector3 a = Min(), b = other.Min(), c = Max(), d = other.Max();
    return Between({std::min(a.x, b.x), std::min(a.y, b.y), std::min(a.z, b.z)},
                   {std::max(c.x, d.x), std::max(c.y, d.y), std::max(c.z, d.z)});
}

Bounds Bounds::Moved(const Matrix& by) const {
    auto reach = [&](int row) {
        return std::abs(by.m[0][row]) * Size.x + std::abs(by.m[1][row]) * Size.y + std::abs(by.m[2][row]) * Size.z;
    };
    return {by.Point(Center), {reach(0), reach(1), reach(2)}};
}

Plane Plane::Through(Vector3 point, Vector3 normal) {
    normal = normal.Normalized();
    return {normal, -Dot(normal, point)};
}

bool Plane::Hit(const Ray& ray, float& distance) const {
    const float slope = Dot(Normal, ray.Direction), height = Dot(Normal, ray.Origin) + Distance;
    if (std::abs(slope) < 1e-9f) return distance = 0, false;
    distance = -height / slope;
    return distance > 0;
}

}  // namespace engine
