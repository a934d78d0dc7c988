#include "engine/shapes/Palette.h"

#include "engine/shapes/Recipe.h"
#include "engine/shapes/Workshop.h"

namespace engine {
namespace {

// So every text that holds a colour may name one of these.
const bool known = [] {
    Color::Palette = [](std::string_view name, Color& color) {
        const std::optional<Color> found = Palette::Get().Find(name);
        if (found) color = *found;
        return found.has_value();
    };
    return true;
}();

}  // namespace

const Palette& Palette::Get() {
    static const Palette& palette = *new Palette(workshop::Read("palette", "Palette").value_or("{}"));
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
    if (Color color; text.starts_with('#')) return color.FromText(text) ? std::optional(color) : std::nullopt;
    const bool light = text.starts_with("light "), dark = text.starts_with("dark ");
    if (light || dark) text.remove_prefix(text.find(' ') + 1);
    for (const Shades& shades : _colors)
        if (shades.Name == text) return light ? shades.Light : dark ? shades.Dark : shades.Plain;
    return std::nullopt;
}

std::string Palette::Exchanged(const std::string& text, const Exchange& exchange) {
    if (const auto exact = exchange.find(text); exact != exchange.end()) return exact->second;
    const std::size_t space = text.find(' ');
    const auto plain = space == text.npos ? exchange.end() : exchange.find(text.substr(space + 1));
    if (plain == exchange.end()) return text;
    const bool hasShades = plain->second.find_first_of(" #") == text.npos;
    return hasShades ? text.substr(0, space + 1) + plain->second : plain->second;
}

}  // namespace engine
