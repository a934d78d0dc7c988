#include "engine/shapes/Palette.h"

#include "engine/core/Log.h"
#include "engine/render/Color32.h"
#include "engine/shapes/Recipe.h"
#include "engine/shapes/Workshop.h"

#include <charconv>

namespace engine {
namespace {

std::optional<Color> FromHex(std::string_view digits) {
    std::uint32_t value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
    if (error != std::errc() || end != digits.data() + digits.size()) return std::nullopt;
    if (digits.size() == 6)
        value = value << 8 | 0xff;
    else if (digits.size() != 8)
        return std::nullopt;
    auto byte = [&](int shift) { return static_cast<std::uint8_t>(value >> shift); };
    return Color32(byte(24), byte(16), byte(8), byte(0));
}

}  // namespace

const Palette& Palette::Get() {
    static const Palette palette(workshop::Read("palette", "Palette").value_or("{}"));
    return palette;
}

Palette::Palette(const std::string& text) {
    const Recipe recipe = Recipe::Parse(text, "Palette");
    for (auto& [name, shades] : recipe.Members()) {
        auto shade = [&](std::size_t index) { return Find(shades[index].String()).value_or(Color::White()); };
        _colors.push_back({name, shade(0), shade(1), shade(2)});
    }
}

std::optional<Color> Palette::Find(std::string_view text) const {
    if (text.starts_with('#')) return FromHex(text.substr(1));
    const bool light = text.starts_with("light "), dark = text.starts_with("dark ");
    if (light || dark) text.remove_prefix(text.find(' ') + 1);
    for (const Shades& shades : _colors)
        if (shades.Name == text) return light ? shades.Light : dark ? shades.Dark : shades.Plain;
    return std::nullopt;
}

// Colours in texts may be names.
static const bool named = (Color::Palette = [](std::string_view name, Color& color) {
    const std::optional<Color> found = Palette::Get().Find(name);
    if (found) color = *found;
    return found.has_value();
}) != nullptr;

}  // namespace engine
