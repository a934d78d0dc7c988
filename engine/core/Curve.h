#pragma once
#include "engine/core/Maths.h"

#include <optional>
#include <vector>

namespace engine {

// A number over time, as data: [[0, 0], [0.5, 1.2], [1, 1]]. Before the first and beyond the last key their values
// hold.
class Curve {
public:
    struct Key {
        float Time = 0, Value = 0;
        std::optional<float> In,
            Out;  // slopes before and behind the key; without them it runs smoothly, never beyond its keys
        FIELDS(Time, Value, In, Out)
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys);  // by time; two of one time make a step
    static Curve Line(Vector2 from, Vector2 to);
    static Curve Smooth(Vector2 from, Vector2 to);  // flat at both ends

    float At(float time) const;  // 0 without keys
    float operator()(float time) const { return At(time); }
    float Duration() const { return _keys.empty() ? 0 : _keys.back().Time; }
    const std::vector<Key>& Keys() const { return _keys; }

    void DescribeValue(Fields& fields);

private:
    float Slope(std::size_t key) const;
    std::vector<Key> _keys;
};

// A colour over 0 to 1, blended between its keys: [[0, "#ffffff"], [1, "sand"]].
class Gradient {
public:
    struct Key {
        float Time = 0;
        engine::Color Color;
        FIELDS(Time, Color)
    };

    Gradient() = default;
    explicit Gradient(std::vector<Key> keys);

    Color At(float time) const;  // white without keys
    const std::vector<Key>& Keys() const { return _keys; }

    void DescribeValue(Fields& fields);

private:
    std::vector<Key> _keys;
};

}  // namespace engine
