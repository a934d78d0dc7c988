#pragma once
// A text as it stands on paper: tags read, letters shaped, lines broken. Lengths are in the unit of its font size; the
// first line's upper left corner is (0, 0), y up.

#include "engine/gui/Fonts.h"
#include "engine/render/Color32.h"

#include <optional>
#include <string>
#include <vector>

namespace engine {

class Writing final {
public:
    struct Style {
        std::optional<Color32> Color;
        bool Bold = false;
        std::string Link;
    };
    struct Letter {
        Fonts::Glyph Glyph;
        std::uint32_t Style = 0;
        Vector2 At;  // of its pen
    };
    struct Line {
        std::size_t First = 0, End = 0;  // letters
        std::size_t From = 0, To = 0;    // characters
        float Left = 0, Width = 0;
    };

    void Set(Fonts& fonts, std::string_view text, bool bold = false);
    // Breaks lines at `width`; `align` is 0 for left, 0.5 for the middle, 1 for right.
    void Lay(float size, float width, float align, float spacing);

    const std::vector<Letter>& Letters() const { return _letters; }
    const std::vector<Line>& Lines() const { return _lines; }
    const Style& StyleOf(const Letter& letter) const { return _styles[letter.Style]; }
    int CharacterCount() const { return static_cast<int>(_text.size()); }
    Vector2 CharacterPosition(int index) const;      // its upper left corner
    const std::string& LinkAt(Vector2 point) const;  // empty beside them

    // Broken at `width`, without moving the letters.
    Vector2 Measure(float size, float width, float spacing) const;
    float WidestWord(float size) const;  // a narrower line would break it
    Vector2 Size() const { return _size; }
    static float LineHeight(float size, float spacing) { return size * (Fonts::Ascent + Fonts::Descent) * spacing; }

private:
    void Read(std::string_view text, bool bold);
    std::vector<Line> Break(float ems) const;
    std::u32string _text;
    std::vector<std::uint32_t> _styleOf;  // of each character
    std::vector<float> _advance;          // the same, in ems
    std::vector<Style> _styles;
    std::vector<Letter> _letters;
    std::vector<Line> _lines;
    float _fontSize = 0, _lineHeight = 0;
    Vector2 _size;
};

}  // namespace engine
