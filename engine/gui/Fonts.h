#pragma once
// The interface's fonts: which face has a letter, how letters join, and their pictures.

#include "engine/render/Atlas.h"
#include "engine/scene/World.h"

#include <unordered_map>

namespace engine {

class Fonts final : public System {
public:
    explicit Fonts(World& world);
    ~Fonts() override;

    // Lengths in ems: shares of the font size.
    struct Glyph {
        std::uint16_t Face = 0;
        std::uint32_t Index = 0;
        std::uint32_t Character = 0;  // the first one it stands for
        float Advance = 0;
        Vector2 Offset;
    };
    // Adds the glyphs of one stretch of a line, left to right.
    void Shape(std::u32string_view text, std::size_t from, std::size_t to, bool bold, std::vector<Glyph>& glyphs);

    static constexpr float Ascent = 0.98f, Descent = 0.27f;  // of every line, so that mixed scripts stand evenly

    struct Picture {
        std::shared_ptr<Texture> Page;  // white, with the letter in its alpha; none for a blank
        Rect Uv;
        Vector2 At, Size;  // pixels: lower left corner seen from the pen
    };
    // `shift` is the pen's distance from a whole pixel; `outline` makes the letter fatter by so many pixels.
    const Picture& Draw(std::uint16_t face, std::uint32_t glyph, float pixels, float shift, float outline);

private:
    struct Face;
    Face* FaceAt(std::size_t index);  // opened on first use; none when it isn't installed
    std::uint16_t FaceFor(char32_t letter, bool bold, std::uint16_t last);

    std::vector<std::unique_ptr<Face>> _faces;           // regular and bold in turn
    std::unordered_map<char32_t, std::uint16_t> _known;  // which of the chain has a letter
    std::unordered_map<std::uint64_t, Picture> _pictures;
    Atlas _atlas{1024};
};

}  // namespace engine
