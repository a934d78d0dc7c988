#include "engine/core/Curve.h"

#include <algorithm>

namespace engine {
namespace {

template <class Key>
std::vector<Key> Sorted(std::vector<Key> keys) {
    std::stable_sort(keys.begin(), keys.end(), [](const Key& a, const Key& b) { return a.Time < b.Time; });
    return keys;
}

// The first key behind `time`.
template <class Key>
std::size_t Behind(const std::vector<Key>& keys, float time) {
    return std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.Time; }) -
           keys.begin();
}

}  // namespace

Curve::Curve(std::vector<Key> keys) : _keys(Sorted(std::move(keys))) {}

Curve Curve::Line(Vector2 from, Vector2 to) { return Curve({{from.x, from.y}, {to.x, to.y}}); }
Curve Curve::Smooth(Vector2 from, Vector2 to) { return Curve({{from.x, from.y, 0.f, 0.f}, {to.x, to.y, 0.f, 0.f}}); }

// The harmonic mean of the slopes on both sides, which keeps the curve between its keys.
float Curve::Slope(std::size_t key) const {
    auto between = [&](std::size_t a) {
        const float time = _keys[a + 1].Time - _keys[a].Time;
        return time > 0 ? (_keys[a + 1].Value - _keys[a].Value) / time : 0;
    };
    if (_keys.size() < 2) return 0;
    if (key == 0) return between(0);
    if (key == _keys.size() - 1) return between(key - 1);
    const float before = between(key - 1), behind = between(key);
    return before * behind <= 0 ? 0 : 2 * before * behind / (before + behind);
}

float Curve::At(float time) const {
    if (_keys.empty()) return 0;
    const std::size_t next = Behind(_keys, time);
    if (next == 0) return _keys.front().Value;
    if (next == _keys.size()) return _keys.back().Value;
    const Key &a = _keys[next - 1], &b = _keys[next];
    const float length = b.Time - a.Time, t = (time - a.Time) / length;
    const float out = a.Out.value_or(Slope(next - 1)) * length, in = b.In.value_or(Slope(next)) * length;
    const float t2 = t * t, t3 = t2 * t;
    return a.Value * (2 * t3 - 3 * t2 + 1) + out * (t3 - 2 * t2 + t) + b.Value * (3 * t2 - 2 * t3) + in * (t3 - t2);
}

void Curve::DescribeValue(Fields& fields) {
    fields.Value(_keys);
    if (fields.Reading()) _keys = Sorted(std::move(_keys));
}

Gradient::Gradient(std::vector<Key> keys) : _keys(Sorted(std::move(keys))) {}

Color Gradient::At(float time) const {
    if (_keys.empty()) return Color::White();
    const std::size_t next = Behind(_keys, time);
    if (next == 0) return _keys.front().Color;
    if (next == _keys.size()) return _keys.back().Color;
    const Key &a = _keys[next - 1], &b = _keys[next];
    return Lerp(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
}

void Gradient::DescribeValue(Fields& fields) {
    fields.Value(_keys);
    if (fields.Reading()) _keys = Sorted(std::move(_keys));
}

}  // namespace engine
