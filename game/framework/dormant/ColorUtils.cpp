#include "game/framework/dormant/ColorUtils.h"

#include "engine/core/Random.h"

#include <charconv>
#include <cmath>

namespace framework {

std::string ColorUtils::GetHex(engine::Color32 color) {
    static constexpr char digits[] = "0123456789ABCDEF";
    std::string text = "#";
    for (std::uint8_t channel : {color.r, color.g, color.b}) text.append({digits[channel >> 4], digits[channel & 15]});
    return text;
}

engine::Color32 ColorUtils::FromHex(std::string_view text) {
    std::string digits(text);
    std::erase(digits, '#');
    std::uint8_t channels[3];
    if (digits.size() < 6) return {};
    for (int i = 0; i < 3; ++i) {
        const char* pair = digits.data() + i * 2;
        if (std::from_chars(pair, pair + 2, channels[i], 16).ptr != pair + 2) return {};
    }
    return {channels[0], channels[1], channels[2]};
}

engine::Color32 ColorUtils::GetRandom(engine::Random& random) {
    auto channel = [&] { return std::uint8_t(random.Int(0, 255)); };
    const std::uint8_t red = channel(), green = channel();
    return {red, green, channel()};
}

engine::Color32 ColorUtils::GetRandomColor(engine::Random& random) {
    _lastH = std::fmod(_lastH + random.Float(0.2f, 0.8f), 1.f);
    return HsvToRgb(_lastH, random.Float(0.8f, 1), 1);
}

engine::Color32 ColorUtils::GetLightReverseColor(engine::Color32 color) {
    const engine::Vector3 hsv = RGBToHSV(color);
    const float value = hsv.z + 0.5f;
    return HsvToRgb(hsv.x, hsv.y, value > 1 ? value - 1 : value);
}

engine::Vector3 ColorUtils::RGBToHSV(engine::Color c) {
    // The strongest channel decides; of equal ones red, then green.
    struct Side {
        float value, least, difference, offset;
    };
    const Side side = c.b > c.g && c.b > c.r ? Side{c.b, std::min(c.r, c.g), c.r - c.g, 4}
                      : c.g > c.r            ? Side{c.g, std::min(c.r, c.b), c.b - c.r, 2}
                                             : Side{c.r, std::min(c.g, c.b), c.g - c.b, 0};
    if (side.value == 0) return {};
    const float spread = side.value - side.least;
    const float hue = ((spread == 0 ? side.difference : side.difference / spread) + side.offset) / 6;
    return {hue < 0 ? hue + 1 : hue, spread / side.value, side.value};
}

engine::Color32 ColorUtils::HsvToRgb(float h, float s, float v) {
    const int sector = int(std::floor(h * 6));
    const float f = h * 6 - float(sector), p = (1 - s) * v, q = (1 - f * s) * v, t = (1 - (1 - f) * s) * v;
    auto color = [](float r, float g, float b) {
        return engine::Color32(std::uint8_t(r * 255), std::uint8_t(g * 255), std::uint8_t(b * 255));
    };
    switch (sector) {
        case 0:
        case 6:
            return color(v, t, p);
        case 1:
            return color(q, v, p);
        case 2:
            return color(p, v, t);
        case 3:
            return color(p, q, v);
        case 4:
            return color(t, p, v);
        case 5:
            return color(v, p, q);
        default:
            return {0, 0, 0};
    }
}

}  // namespace framework
