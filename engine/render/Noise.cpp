/*
 * Computes noise from a hash of whole places and a seed, so the same place gives the same value
 * again. Slopes is the base: SmoothNoise uses it without repeating, Waves adds up layers of it,
 * and Cells measures the way to scattered points. NoisePicture bakes four kinds into the channels
 * of one picture when first asked and then hands out that one.
 */
#include "engine/render/Noise.h"

namespace engine {
namespace {

constexpr int Side = 256;

// Unsigned throughout, because the products overflow on purpose: that wraps here, but would be
// undefined for signed numbers.
std::uint32_t Hash(std::int32_t x, std::int32_t y, std::uint32_t seed) {
    std::uint32_t h =
        static_cast<std::uint32_t>(x) * 0x8da6b343u ^ static_cast<std::uint32_t>(y) * 0xd8163841u ^ seed * 0xcb1ab31fu;
    h = (h ^ h >> 15) * 0x2c1b3c6du;
    h = (h ^ h >> 12) * 0x297a2d39u;
    return h ^ h >> 15;
}
// Dropping 8 bits leaves 24, which a float holds exactly, so the result stays below 1: at most
// 16777215 / 16777216.
float Share(std::uint32_t hash) { return static_cast<float>(hash >> 8) / 16777216.f; }

// Slopes at whole places, blended between them. A period of 0 never repeats.
float Slopes(float x, float y, int period, std::uint32_t seed) {
    const float left = std::floor(x), bottom = std::floor(y), u = x - left, v = y - bottom;
    auto corner = [&](int dx, int dy) {
        int cx = static_cast<int>(left) + dx, cy = static_cast<int>(bottom) + dy;
        // The remainder of a negative number is negative, hence the second step: with a period of
        // 4, -1 becomes 3, and 4 becomes 0, so the edges meet.
        if (period) cx = (cx % period + period) % period, cy = (cy % period + period) % period;
        const std::uint32_t hash = Hash(cx, cy, seed);
        const float slopeX = Share(hash) * 2 - 1, slopeY = Share(hash * 747796405u + 1) * 2 - 1;
        return slopeX * (u - static_cast<float>(dx)) + slopeY * (v - static_cast<float>(dy));
    };
    // Flat at 0 and 1 in slope and in curvature, so no crease shows where two squares meet.
    auto ease = [](float t) { return t * t * t * (t * (t * 6 - 15) + 10); };
    const float a = ease(u), b = ease(v);
    const float low = corner(0, 0) * (1 - a) + corner(1, 0) * a, high = corner(0, 1) * (1 - a) + corner(1, 1) * a;
    return (low * (1 - b) + high * b) * 1.6f;
}

// Places and period double together, so each layer still repeats over 0 to 1: five octaves from 4
// have 4, 8, 16, 32 and 64 squares, each at half the weight of the one before.
float Waves(float x, float y, int period, int octaves, std::uint32_t seed) {
    float sum = 0, weight = 0.5f;
    for (int i = 0; i < octaves; ++i, period *= 2, weight *= 0.5f)
        sum += Slopes(x * static_cast<float>(period), y * static_cast<float>(period), period,
                      seed + static_cast<std::uint32_t>(i)) *
               weight;
    return Clamp01(sum * 0.75f + 0.5f);
}

// Each cell holds one point, and a neighbour's may be nearer than its own, so nine are tried.
// Expects x and y from 0 up to 1: then a cell is -1 at the lowest, and adding the period once is
// enough.
float Cells(float x, float y, int period, std::uint32_t seed) {
    x *= static_cast<float>(period), y *= static_cast<float>(period);
    const int cellX = static_cast<int>(x), cellY = static_cast<int>(y);
    // More than any first find: the point in the own cell is at most the root of 2 away, 2 when
    // squared.
    float nearest = 4;
    for (int cy = cellY - 1; cy <= cellY + 1; ++cy)
        for (int cx = cellX - 1; cx <= cellX + 1; ++cx) {
            const std::uint32_t hash = Hash((cx + period) % period, (cy + period) % period, seed);
            const Vector2 way{static_cast<float>(cx) + Share(hash) - x,
                              static_cast<float>(cy) + Share(hash * 747796405u + 1) - y};
            nearest = std::min(nearest, way.SqrLength());
        }
    return Clamp01(std::sqrt(nearest));
}

}  // namespace

float SmoothNoise(float x, float y, unsigned seed) { return Slopes(x, y, 0, seed); }

const Texture& NoisePicture() {
    static const Texture picture = [] {
        std::vector<Color32> pixels;
        for (int row = 0; row < Side; ++row)
            for (int column = 0; column < Side; ++column) {
                const float x = static_cast<float>(column) / Side, y = static_cast<float>(row) / Side;
                pixels.emplace_back(Color{Waves(x, y, 4, 5, 1), Waves(x, y, 16, 4, 11), Cells(x, y, 12, 21),
                                          Share(Hash(column, row, 31))});
            }
        return Texture(Side, Side, std::move(pixels), Texture::Filter::Mipmaps, Texture::Edge::Repeat);
    }();
    return picture;
}

}  // namespace engine
