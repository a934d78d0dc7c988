/*
 * Parses tagged text into characters with styles, has the fonts shape them into glyphs, and breaks
 * and places the lines. Set comes first and keeps all widths in ems, so Measure and WidestWord can
 * try any size without shaping again. Lay then stores lines and letter positions for one size, and
 * CharacterPosition and LinkAt read those, so they need a Lay after each Set. Positions start at
 * the upper left, with y going down into the negative.
 */
#include "engine/gui/Writing.h"

#include "engine/core/Text.h"
#include "engine/shapes/Palette.h"

#include <algorithm>
#include <limits>

namespace engine {
namespace {

std::optional<Color> ColorOf(std::string_view name) {
    static constexpr std::pair<std::string_view, Color> Plain[] = {
        {"white", {1, 1, 1, 1}},         {"black", {0, 0, 0, 1}},         {"red", {1, 0, 0, 1}},
        {"green", {0, 0.5f, 0, 1}},      {"blue", {0, 0, 1, 1}},          {"yellow", {1, 0.92f, 0.02f, 1}},
        {"orange", {1, 0.65f, 0, 1}},    {"cyan", {0, 1, 1, 1}},          {"magenta", {1, 0, 1, 1}},
        {"gray", {0.5f, 0.5f, 0.5f, 1}}, {"grey", {0.5f, 0.5f, 0.5f, 1}}, {"lime", {0, 1, 0, 1}},
    };
    // These names win over the same names in the palette.
    for (const auto& [plain, color] : Plain)
        if (plain == name) return color;
    return Palette::Get().Find(name);
}

bool IsSpace(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000 || c == 0x200B; }

// Scripts written without spaces, where a line may end after any letter.
bool IsIdeograph(char32_t c) {
    return (c >= 0x2E80 && c < 0xA4D0) || (c >= 0xF900 && c < 0xFB00) || (c >= 0xFF00 && c < 0xFFF0) ||
           (c >= 0x20000 && c < 0x3FFFF);
}
constexpr std::u32string_view NeverFirst =
    U"、。，．・：；？！゛゜ヽヾゝゞ々ー’”）〕］｝〉》」』】ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ"
    U"…‥～!?),.:;]}%»";
constexpr std::u32string_view NeverLast = U"‘“（〔［｛〈《「『【([{«";

// `at` must be at least 1 and inside the text. Spaces stay at the end of their line, so a break
// comes after them and not before.
bool MayBreakBefore(std::u32string_view text, std::size_t at) {
    const char32_t last = text[at - 1], next = text[at];
    if (IsSpace(next)) return false;
    if (IsSpace(last)) return true;
    if (last == '-') {
        constexpr std::size_t least = 4;  // letters on either side: short words stay whole
        // Digits, spaces and hyphens do not pass as letters. "well-known" may break after its
        // hyphen, "e-mail" and "1000-2000" may not.
        const auto isWord = [](std::u32string_view part) {
            return part.size() == least && std::ranges::all_of(part, [](char32_t c) { return c > '9'; });
        };
        return at > least && isWord(text.substr(at - 1 - least, least)) && isWord(text.substr(at, least));
    }
    if (next >= 0x0E40 && next <= 0x0E44) return true;  // in Thai these vowels open a syllable
    if (!IsIdeograph(last) && !IsIdeograph(next)) return false;
    // Closing marks and small kana may not begin a line, and opening brackets may not end one.
    return NeverFirst.find(next) == NeverFirst.npos && NeverLast.find(last) == NeverLast.npos;
}

}  // namespace

void Writing::Read(std::string_view text, bool bold) {
    _text.clear(), _styleOf.clear();
    _styles.assign(1, {});
    _styles.front().Bold = bold;
    // Holds the whole style from before each tag, though closing it takes back just the one
    // property.
    std::vector<std::pair<char, Style>> open;  // what each open tag changed
    std::uint32_t style = 0;
    auto use = [&](Style next) {
        _styles.push_back(std::move(next));
        style = static_cast<std::uint32_t>(_styles.size() - 1);
    };
    auto tag = [&](std::string_view inside) {  // false: it is no tag
        const bool closes = inside.starts_with('/');
        if (closes) inside.remove_prefix(1);
        std::string_view name = inside.substr(0, inside.find('=')), value;
        if (name.size() < inside.size()) value = inside.substr(name.size() + 1);
        if (value.size() >= 2 && (value.front() == '"' || value.front() == '\'') && value.back() == value.front())
            value = value.substr(1, value.size() - 2);
        if (name != "b" && name != "color" && name != "link") return false;
        if (closes) {
            // Looks for the latest open tag of that name, so tags may cross: in
            // "<b><color=red>x</b>y" the y is still red but no longer bold. A closing tag without
            // a partner vanishes from the text.
            for (std::size_t i = open.size(); i-- > 0;)
                if (open[i].first == name.front()) {
                    Style next = _styles[style];
                    const Style& before = open[i].second;
                    if (name == "b")
                        next.Bold = before.Bold;
                    else if (name == "color")
                        next.Color = before.Color;
                    else
                        next.Link = before.Link;
                    open.erase(open.begin() + static_cast<std::ptrdiff_t>(i));
                    use(std::move(next));
                    break;
                }
            return true;
        }
        // "<b=1>" and "<color>" are no tags and are drawn as written. A colour nobody knows is
        // still a tag: it changes nothing, but pairs with its closing one.
        if ((name == "b") != value.empty()) return false;
        Style next = _styles[style];
        open.emplace_back(name.front(), next);
        if (name == "b")
            next.Bold = true;
        else if (name == "link")
            next.Link = value;
        else if (const auto color = ColorOf(value))
            next.Color = Color32(*color);
        use(std::move(next));
        return true;
    };
    for (std::size_t at = 0; at < text.size();) {
        if (text[at] == '<')
            if (const auto end = text.find('>', at); end != text.npos && tag(text.substr(at + 1, end - at - 1))) {
                at = end + 1;
                continue;
            }
        const char32_t letter = NextCharacter(text, at);
        // So "\r\n" counts as one line break.
        if (letter == '\r') continue;
        _text.push_back(letter);
        _styleOf.push_back(style);
    }
}

void Writing::Set(Fonts& fonts, std::string_view text, bool bold) {
    Read(text, bold);
    _letters.clear();
    std::vector<Fonts::Glyph> glyphs;
    for (std::size_t from = 0, to; from < _text.size(); from = to) {
        // A run to be shaped ends at a line break or where boldness changes, but not at a new
        // colour or link.
        const bool thick = _styles[_styleOf[from]].Bold;
        to = from + 1;
        if (_text[from] == '\n') continue;
        while (to < _text.size() && _text[to] != '\n' && _styles[_styleOf[to]].Bold == thick) ++to;
        fonts.Shape(_text, from, to, thick, glyphs);
    }
    _letters.reserve(glyphs.size());
    // A character with several glyphs gets their sum. One without a glyph of its own, as within a
    // ligature, keeps 0, and Break does not tear a line there.
    _advance.assign(_text.size(), 0);
    for (const auto& glyph : glyphs) {
        _letters.push_back({glyph, _styleOf[glyph.Character], {}});
        _advance[glyph.Character] += glyph.Advance;
    }
}

// There is at least one line, even for an empty text, so callers may subtract one from the count.
std::vector<Writing::Line> Writing::Break(float ems) const {
    std::vector<Line> lines;
    Line line;
    std::size_t good = 0;                       // where the next line may begin
    float width = 0, goodWidth = 0, inked = 0;  // inked: without the spaces at the end
    auto end = [&](std::size_t to, float length) {
        line.To = to, line.Width = length;
        lines.push_back(line);
        line = {.From = to};
    };
    for (std::size_t i = 0; i < _text.size(); ++i) {
        if (_text[i] == '\n') {
            end(i, inked);
            line.From = good = i + 1;
            width = inked = 0;
            continue;
        }
        // Remembers the latest place to break and the width up to there without trailing spaces.
        // With advances of 1, "aa bb" in 4 ems overflows at the last b, goes back to index 3 and
        // gives two lines, each 2 wide.
        if (i > line.From && MayBreakBefore(_text, i)) good = i, goodWidth = inked;
        const float next = width + _advance[i];
        // Spaces may hang over the edge. A line keeps at least one character, however narrow it
        // is, or the loop would not get on.
        if (!IsSpace(_text[i]) && next > ems && i > line.From && _advance[i] > 0) {
            if (good <= line.From) good = i, goodWidth = inked;  // a word longer than the line
            const std::size_t from = good;
            end(from, goodWidth);
            width = inked = 0;
            i = from - 1;  // the rest of the word stands on the next line
            continue;
        }
        width = next;
        if (!IsSpace(_text[i])) inked = width;
    }
    end(_text.size(), inked);
    return lines;
}

void Writing::Lay(float size, float width, float align, float spacing) {
    // A hair more room than asked: else a text in its own preferred width would break.
    _lines = Break(width / size + 1e-3f);
    _fontSize = size, _lineHeight = LineHeight(size, spacing);
    // Spacing counts between lines only, so a single line is as high as the font asks.
    _size = {0, LineHeight(size, 1) + _lineHeight * static_cast<float>(_lines.size() - 1)};
    std::size_t letter = 0;
    float y = -Fonts::Ascent * size;
    for (Line& line : _lines) {
        _size.x = std::max(_size.x, line.Width * size);
        line.Width *= size;
        // A line of 60 in a width of 100, centred, starts at 20. Without a width it starts at -30,
        // around the point that Text::Origin supplies.
        line.Left = std::isfinite(width) ? (width - line.Width) * align : -line.Width * align;
        float x = line.Left;
        line.First = letter;
        for (; letter < _letters.size() && _letters[letter].Glyph.Character < line.To; ++letter) {
            _letters[letter].At = Vector2{x, y} + _letters[letter].Glyph.Offset * size;
            x += _letters[letter].Glyph.Advance * size;
        }
        line.End = letter;
        y -= _lineHeight;
    }
}

Vector2 Writing::Measure(float size, float width, float spacing) const {
    const auto lines = Break(width / size + 1e-3f);
    Vector2 measured{0, LineHeight(size, 1) + LineHeight(size, spacing) * static_cast<float>(lines.size() - 1)};
    for (const Line& line : lines) measured.x = std::max(measured.x, line.Width * size);
    return measured;
}

// The widest stretch that Break would not divide by choice. In scripts without spaces that is
// often a single letter.
float Writing::WidestWord(float size) const {
    float widest = 0, word = 0;
    for (std::size_t i = 0; i < _text.size(); ++i) {
        if (i > 0 && MayBreakBefore(_text, i)) word = 0;
        if (_text[i] == '\n' || IsSpace(_text[i]))
            word = 0;
        else
            widest = std::max(widest, word += _advance[i]);
    }
    return widest * size;
}

Vector2 Writing::CharacterPosition(int index) const {
    // The count itself is allowed and gives the place after the last character.
    const auto wanted = static_cast<std::size_t>(std::clamp(index, 0, CharacterCount()));
    for (std::size_t i = 0; i < _lines.size(); ++i) {
        const Line& line = _lines[i];
        // Where a line was wrapped, the index at its end belongs to the next line. In "ab\ncd",
        // index 2 is the line break itself and stays at the end of the first line.
        if (wanted > line.To || (wanted == line.To && i + 1 < _lines.size() && _lines[i + 1].From <= wanted)) continue;
        float x = line.Left;
        for (std::size_t at = line.From; at < wanted; ++at) x += _advance[at] * _fontSize;
        return {x, -_lineHeight * static_cast<float>(i)};
    }
    return {};
}

// The reference points into the styles, so it holds until the next Set.
const std::string& Writing::LinkAt(Vector2 point) const {
    static const std::string none;
    const float row = std::floor(-point.y / _lineHeight);
    // Written as a negation so that a row that is not a number, as from a line height of 0, is
    // turned away too.
    if (!(row >= 0 && row < static_cast<float>(_lines.size()))) return none;
    const Line& line = _lines[static_cast<std::size_t>(row)];
    float x = line.Left;
    for (std::size_t at = line.From; at < line.To && point.x >= x; ++at) {
        x += _advance[at] * _fontSize;
        if (point.x < x) return _styles[_styleOf[at]].Link;
    }
    return none;
}

}  // namespace engine
