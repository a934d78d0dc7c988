#pragma once
// The game's colours by name, from content/palette/Palette.json: shapes, sprites and the interface all use these.

#include "engine/core/Maths.h"

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Palette final {
public:
    struct Shades {
        std::string Name;
        Color Plain, Light, Dark;
    };

    // Read on first use, the same for the whole run.
    static const Palette& Get();
    explicit Palette(const std::string& text);

    const std::vector<Shades>& Colors() const { return _colors; }
    // "rust", "light rust", "dark rust", "#c86432" or "#c8643280"; none for another text.
    std::optional<Color> Find(std::string_view text) const;

    // What stands for a colour where a text exchanges some: "dark wood" follows "wood".
    using Exchange = std::map<std::string, std::string>;
    static std::string Exchanged(const std::string& text, const Exchange& exchange);

private:
    std::vector<Shades> _colors;
};

}  // namespace engine
