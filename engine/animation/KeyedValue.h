#pragma once
// A value over time, written as keys: [[0, 0], [0.25, 1, "OutBack"]]. Without an ease it runs smoothly through its keys
// and never past them: at a turning point, and between equal keys, it rests.

#include "engine/core/Maths.h"
#include "engine/time/Tween.h"

#include <optional>
#include <vector>

namespace engine {

class Recipe;

class KeyedValue {
public:
    struct Key {
        float At = 0;
        Vector4 Value;
        std::optional<Ease> Along;  // from the key before
    };

    KeyedValue() = default;
    explicit KeyedValue(const Recipe& text);  // numbers, lists of them, colours

    void Set(Key key);  // in place of one at the same time
    void Set(const std::vector<float>& timeAndValue, std::optional<Ease> along);
    void Repeat(float seconds);  // the end runs smoothly into the start, unless its last key says something else
    bool Empty() const { return _keys.empty(); }
    float Start() const { return _keys.empty() ? 0 : _keys.front().At; }
    float End() const { return _keys.empty() ? 0 : _keys.back().At; }
    int Size() const { return _size; }  // of the numbers that a key tells
    Vector4 At(float seconds) const;
    Vector4 Last(float seconds) const;  // the value of the key passed last

private:
    std::vector<Key> _keys;
    int _size = 1;
};

}  // namespace engine
