#include "engine/core/Random.h"

#include <cstdio>

namespace engine {

Random::Random(std::uint64_t seed) : _state(seed) {}

// SplitMix64: small, fast, and good from any seed.
std::uint64_t Random::Next() {
    std::uint64_t bits = _state += 0x9e3779b97f4a7c15;
    bits = (bits ^ (bits >> 30)) * 0xbf58476d1ce4e5b9;
    bits = (bits ^ (bits >> 27)) * 0x94d049bb133111eb;
    return bits ^ (bits >> 31);
}

int Random::Int(int from, int below) {
    if (below <= from) return from;
    const std::uint64_t range = static_cast<std::int64_t>(below) - from;
    return static_cast<int>(from + static_cast<std::int64_t>((Next() >> 32) * range >> 32));
}

int Random::IntUpTo(int from, int upTo) {
    if (upTo <= from) return from;
    const std::uint64_t range = static_cast<std::int64_t>(upTo) - from + 1;
    return static_cast<int>(from + static_cast<std::int64_t>((Next() >> 32) * range >> 32));
}

float Random::Float(float from, float upTo) {
    const float share = static_cast<float>(Next() >> 40) / 0xffffff;
    return share == 1 ? upTo : from + (upTo - from) * share;
}

Vector2 Random::InCircle() {
    const float radius = std::sqrt(Share()), angle = Float(0, 2 * Pi);
    return {radius * std::cos(angle), radius * std::sin(angle)};
}

Vector3 Random::Direction() {
    const float y = Float(-1, 1), radius = std::sqrt(1 - y * y), angle = Float(0, 2 * Pi);
    return {radius * std::cos(angle), y, radius * std::sin(angle)};
}

Quaternion Random::Rotation() {
    const float share = Share(), a = Float(0, 2 * Pi), b = Float(0, 2 * Pi);
    const float one = std::sqrt(1 - share), other = std::sqrt(share);
    return {one * std::sin(a), one * std::cos(a), other * std::sin(b), other * std::cos(b)};
}

std::string Random::UniqueId() {
    const std::uint64_t a = Next(), b = Next();
    char text[37];
    std::snprintf(text, sizeof text, "%08x-%04x-4%03x-%04x-%012llx", static_cast<unsigned>(a >> 32),
                  static_cast<unsigned>(a >> 16 & 0xffff), static_cast<unsigned>(a & 0xfff),
                  static_cast<unsigned>(0x8000 | (b >> 48 & 0x3fff)),
                  static_cast<unsigned long long>(b & 0xffffffffffff));
    return text;
}

SeededRandom::SeededRandom(int seed) : _random(static_cast<std::uint32_t>(seed)) {}
int SeededRandom::Next(int from, int below) { return _random.Int(from, below); }
double SeededRandom::NextDouble() { return static_cast<double>(_random.Next() >> 11) * 0x1p-53; }

}  // namespace engine
