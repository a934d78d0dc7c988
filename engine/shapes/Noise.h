#pragma once
// Chance that is the same on every machine: all that is strewn, dented or tinted comes from here.

#include "engine/core/Maths.h"

#include <cstdint>

namespace engine {

constexpr std::uint32_t Mix(std::uint32_t value) {
    value = (value ^ value >> 16) * 0x7feb352du;
    value = (value ^ value >> 15) * 0x846ca68bu;
    return value ^ value >> 16;
}

// A row of numbers for one seed.
class Dice {
public:
    explicit constexpr Dice(int seed) : _state(Mix(static_cast<std::uint32_t>(seed) + 0x9e3779b9u)) {}
    float Share() { return static_cast<float>((_state = Mix(_state + 0x9e3779b9u)) >> 8) / 16777216.f; }  // 0 to 1
    float Swing() { return Share() * 2 - 1; }                                                             // -1 to 1
    Vector3 Swings() {
        const float x = Swing(), y = Swing();
        return {x, y, Swing()};
    }

private:
    std::uint32_t _state;
};

// One of so many directions, which spread evenly over the ball.
inline Vector3 Spread(std::size_t i, std::size_t count) {
    const float height = 1 - 2 * (static_cast<float>(i) + 0.5f) / static_cast<float>(count),
                angle = static_cast<float>(i) * 2.39996f, flat = std::sqrt(1 - height * height);
    return {std::cos(angle) * flat, height, std::sin(angle) * flat};
}

// Smooth hills and dales, -1 to 1, about one to each unit of space.
inline float Noise(Vector3 at, int seed = 0) {
    const Vector3 low{std::floor(at.x), std::floor(at.y), std::floor(at.z)}, in = at - low;
    auto ease = [](float t) { return t * t * (3 - 2 * t); };
    auto corner = [&](int x, int y, int z) {
        const auto whole = [](float f, int step) {
            return static_cast<std::uint32_t>(static_cast<std::int32_t>(f) + step);
        };
        const std::uint32_t mixed =
            Mix(whole(low.x, x) + Mix(whole(low.y, y) + Mix(whole(low.z, z) + static_cast<std::uint32_t>(seed))));
        return static_cast<float>(mixed >> 8) / 8388608.f - 1;
    };
    float values[2][2];
    for (int y = 0; y < 2; ++y)
        for (int z = 0; z < 2; ++z) values[y][z] = Lerp(corner(0, y, z), corner(1, y, z), ease(in.x));
    return Lerp(Lerp(values[0][0], values[1][0], ease(in.y)), Lerp(values[0][1], values[1][1], ease(in.y)), ease(in.z));
}

}  // namespace engine
