/*
 * Turns keys written in content into a curve that can be read at any time. Both ways of setting a
 * key end in one place that keeps the list sorted by time with no two at the same time, and
 * reading relies on that order. Repeat belongs after the last key is set, since it puts shifted
 * copies of the outer keys beyond both ends.
 */
#include "engine/animation/KeyedValue.h"

#include "engine/shapes/Palette.h"
#include "engine/shapes/Recipe.h"

#include <algorithm>

namespace engine {
namespace {

constexpr float Vector4::*axes[] = {&Vector4::x, &Vector4::y, &Vector4::z, &Vector4::w};

// The harmonic mean of the slopes on both sides: 1 and 3 give 2 * 1 * 3 / 4 = 1.5. It stays below
// twice the flatter one, which keeps the cubic from overshooting a key. Slopes of opposite sign,
// or a zero, give 0, which also keeps the sum below from being zero.
float Slope(const KeyedValue::Key& before, const KeyedValue::Key& at, const KeyedValue::Key& behind,
            float Vector4::*axis) {
    const float left = (at.Value.*axis - before.Value.*axis) / std::max(at.At - before.At, 1e-4f),
                right = (behind.Value.*axis - at.Value.*axis) / std::max(behind.At - at.At, 1e-4f);
    return left * right <= 0 ? 0 : 2 * left * right / (left + right);
}

}  // namespace

KeyedValue::KeyedValue(const Recipe& text) {
    for (std::size_t i = 0; i < text.Size(); ++i) {
        const Recipe& value = text[i][1];
        Key key{text[i][0].Float(), {}, {}};
        if (value.IsText()) {
            const Color color = Palette::Get().Find(value.String()).value_or(Color::White());
            key.Value = {color.r, color.g, color.b, color.a};
            _size = 4;
        } else {
            const std::vector<float> numbers = value.Floats();
            for (std::size_t n = 0; n < 4 && n < numbers.size(); ++n) key.Value.*axes[n] = numbers[n];
            _size = std::max(_size, static_cast<int>(std::min<std::size_t>(numbers.size(), 4)));
        }
        if (text[i][2].IsText()) key.Along = FromName<Ease>(text[i][2].String());
        Set(key);
    }
}

void KeyedValue::Set(Key key) {
    const auto place = std::lower_bound(_keys.begin(), _keys.end(), key, [](auto& a, auto& b) { return a.At < b.At; });
    if (place != _keys.end() && place->At == key.At)
        *place = key;
    else
        _keys.insert(place, key);
}

void KeyedValue::Set(const std::vector<float>& timeAndValue, std::optional<Ease> along) {
    Key key{timeAndValue[0], {}, along};
    const std::size_t numbers = std::min<std::size_t>(timeAndValue.size() - 1, 4);
    for (std::size_t i = 0; i < numbers; ++i) key.Value.*axes[i] = timeAndValue[i + 1];
    _size = std::max(_size, static_cast<int>(numbers));
    Set(key);
}

void KeyedValue::Repeat(float seconds) {
    // A last key at the very end must equal the first, and then goes, because the shifted copy of
    // the first takes its place.
    if (_keys.size() > 1 && _keys.back().At >= seconds - 1e-4f) {
        if (_keys.back().Value != _keys.front().Value) return;  // from 0 to 360 degrees, and on from 0
        _keys.pop_back();
    }
    if (_keys.size() < 2) return;
    auto moved = [](Key key, float by) { return key.At += by, key; };
    const Key first = _keys[0], second = _keys[1], last = _keys.back(), before = _keys[_keys.size() - 2];
    // Two keys on each side, as a slope at the seam needs a neighbour beyond it. Keys at 0 and 0.5
    // in a pass of 1 gain -1, -0.5, 1 and 1.5. The copies keep their ease, so the first key's ease
    // shapes the way back from the last.
    _keys.insert(_keys.begin(), {moved(before, -seconds), moved(last, -seconds)});
    _keys.insert(_keys.end(), {moved(first, seconds), moved(second, seconds)});
}

Vector4 KeyedValue::At(float seconds) const {
    if (_keys.empty()) return {};
    if (seconds <= _keys.front().At) return _keys.front().Value;
    if (seconds >= _keys.back().At) return _keys.back().Value;
    std::size_t next = 1;
    while (_keys[next].At <= seconds) ++next;
    // At either end a key stands in for its own missing neighbour, so the slope there is 0.
    const Key &from = _keys[next - 1], &to = _keys[next], &before = _keys[next > 1 ? next - 2 : 0],
              &behind = _keys[std::min(next + 1, _keys.size() - 1)];
    const float span = to.At - from.At, t = (seconds - from.At) / span;
    Vector4 value;
    for (float Vector4::*axis : axes) {
        const float a = from.Value.*axis, b = to.Value.*axis;
        if (to.Along) {
            value.*axis = a + (b - a) * Eased(*to.Along, t);
            continue;
        }
        // Slopes are per second but t runs from 0 to 1, hence the span.
        const float t2 = t * t, t3 = t2 * t, out = Slope(before, from, to, axis) * span,
                    in = Slope(from, to, behind, axis) * span;
        value.*axis = (2 * t3 - 3 * t2 + 1) * a + (t3 - 2 * t2 + t) * out + (3 * t2 - 2 * t3) * b + (t3 - t2) * in;
    }
    return value;
}

Vector4 KeyedValue::Last(float seconds) const {
    Vector4 value = _keys.empty() ? Vector4{} : _keys.front().Value;
    for (const Key& key : _keys)
        if (key.At <= seconds) value = key.Value;
    return value;
}

}  // namespace engine
