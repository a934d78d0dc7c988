#pragma once
#include "engine/core/Maths.h"

#include <cstdint>

namespace engine {

// A colour as pictures and vertices keep it: sRGB bytes.
struct Color32 {
    std::uint8_t r = 255, g = 255, b = 255, a = 255;

    constexpr Color32() = default;
    constexpr Color32(std::uint8_t red, std::uint8_t green, std::uint8_t blue, std::uint8_t alpha = 255)
        : r(red), g(green), b(blue), a(alpha) {}
    constexpr Color32(Color c) : r(Byte(c.r)), g(Byte(c.g)), b(Byte(c.b)), a(Byte(c.a)) {}
    constexpr operator Color() const { return {r / 255.f, g / 255.f, b / 255.f, a / 255.f}; }
    constexpr bool operator==(const Color32&) const = default;

private:
    static constexpr std::uint8_t Byte(float share) {
        return static_cast<std::uint8_t>(share > 0 ? std::min(share, 1.f) * 255 + 0.5f : 0);
    }
};

}  // namespace engine
