/*
 * Lays out a string in a rectangle and draws it letter by letter, with its shadows and outlines
 * beneath. The work is lazy and has two stages: Read has Writing parse and shape the text, and
 * Laid picks the size and breaks the lines. SetText drops both stages, while a new size, alignment
 * or rectangle drops just the lines. Whatever needs positions goes through Laid, and what merely
 * measures goes through Read.
 */
#include "engine/gui/Text.h"

#include "engine/core/Text.h"
#include "engine/gui/Decoration.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Painter.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Writing.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine {

constexpr float Unlimited = std::numeric_limits<float>::infinity();

Text::Text() : _writing(std::make_unique<Writing>()) {}
// Stands here because the header only declares Writing, and unique_ptr needs the whole type to
// delete it.
Text::~Text() = default;

void Text::SetText(std::string_view text) {
    if (text == _text) return;
    _text = text;
    _read = false;
    Renewed();
}

// --- Its lines ---

Writing& Text::Read() const {
    if (!std::exchange(_read, true)) _writing->Set(GetWorld().Get<Fonts>(), _capitals ? Upper(_text) : _text, _bold);
    return *_writing;
}

float Text::FittingSize() const {
    const Vector2 room = Place().Size();
    auto fits = [&](float size) {
        const Vector2 needs = Read().Measure(size, _wraps ? room.x : Unlimited, _lineSpacing);
        // Measure breaks a word that is too long and would call it fitting. The widest word is
        // checked as well, so the text shrinks before a word is torn.
        const float widest = _wraps ? std::max(needs.x, Read().WidestWord(size)) : needs.x;
        return widest <= room.x + 0.1f && needs.y <= room.y + 0.1f;
    };
    if (_leastSize <= 0 || _leastSize >= _fontSize || fits(_fontSize)) return _fontSize;
    // `most` is known not to fit. From 12 to 28, with room for 18.3, it tries 20, 16, 18, 19 and
    // 18.5 and returns 18. If nothing fits, _leastSize comes back untested.
    float least = _leastSize, most = _fontSize;
    while (most - least > 0.5f) (fits((least + most) / 2) ? least : most) = (least + most) / 2;
    return least;
}

Writing& Text::Laid() const {
    Writing& writing = Read();
    if (std::exchange(_laid, true)) return writing;
    _laidSize = FittingSize();
    // The alignments run in rows of three, so the remainder is the column and the quotient the
    // row. Bottom is 7: 7 % 3 / 2 = 0.5 across, 7 / 3 / 2 = 1 down.
    const float align = static_cast<float>(static_cast<int>(_alignment) % 3) / 2;
    writing.Lay(_laidSize, _wraps ? Place().Width() : Unlimited, align, _lineSpacing);
    return writing;
}

Vector2 Text::Origin() const {
    const Rect rect = Place().LocalRect();
    const int align = static_cast<int>(_alignment);
    // Wrapped lines are already aligned within the width by Lay. Unwrapped ones are laid around x
    // = 0, so here the origin moves to the rectangle's left, middle or right.
    const float down = static_cast<float>(align / 3) / 2, across = _wraps ? 0 : static_cast<float>(align % 3) / 2;
    return {rect.x + rect.width * across, rect.Max().y - (rect.height - Laid().Size().y) * down};
}

float Text::PreferredWidth() const { return Read().Measure(_fontSize, Unlimited, _lineSpacing).x; }
float Text::PreferredHeight() const { return ContentSize(Place().Width()).y; }
Vector2 Text::DrawnSize() const { return Laid().Size(); }
float Text::LineHeight() const { return Writing::LineHeight(_fontSize, _lineSpacing); }
int Text::CharacterCount() const { return Read().CharacterCount(); }
Vector2 Text::CharacterPosition(int index) const { return Laid().CharacterPosition(index) + Origin(); }
Vector2 Text::ContentSize(float width) const {
    return Read().Measure(_fontSize, _wraps ? width : Unlimited, _lineSpacing);
}

std::string Text::LinkAt(Vector2 pixel) const {
    const Vector3 point = GetWorld().Get<Interface>().FromScreen(pixel);
    return Laid().LinkAt(Place().PointToLocal(point).xy() - Origin());
}

// --- Its picture ---

void Text::Draw(Painter& painter) {
    if (_text.empty() || Color().a <= 0) return;
    const Writing& writing = Laid();
    const Vector2 origin = Origin();
    const Rect rect = Place().LocalRect();
    // Letters and decorations may reach beyond the rectangle, so the test for being seen allows
    // one font size on each side, plus whatever the lines are too wide.
    const float overhang = _laidSize + std::max(0.f, writing.Size().x - rect.width);
    if (!painter.Sees({rect.x - overhang, origin.y - writing.Size().y - _laidSize, rect.width + 2 * overhang,
                       writing.Size().y + 2 * _laidSize}))
        return;

    Fonts& fonts = GetWorld().Get<Fonts>();
    // Letters stand on whole pixels, except while they grow or turn.
    const float scale = painter.PixelScale(), wanted = _laidSize * (scale > 0 ? scale : painter.RoughScale());
    // Letters drawn at 40 pixels serve for sizes between 24 and 64 by stretching, so a growing
    // text does not need new pictures at each step.
    const bool keeps = _drawnPixels > 0 && wanted > _drawnPixels * 0.6f && wanted < _drawnPixels * 1.6f;
    const bool exact = scale > 0 && (painter.Resting || !keeps);
    // Makes Surface::Paint draw this text once more, until the scale has come to rest and the
    // letters can be exact.
    painter.Rough = scale > 0 && !painter.Resting;
    if (exact || !keeps) _drawnPixels = wanted;

    auto draw = [&](Vector2 shift, float fat, const engine::Color* only) {  // none: each letter in its own
        for (const Writing::Letter& letter : writing.Letters()) {
            if (_shown >= 0 && letter.Glyph.Character >= static_cast<std::uint32_t>(_shown)) break;
            engine::Color color = only ? *only : Color();
            // A letter's own colour still fades with the text. Shadows and outlines pass `only`,
            // so tags do not colour them.
            if (const auto& own = writing.StyleOf(letter).Color; own && !only) {
                color = *own;
                color.a *= Color().a;
            }
            const Vector2 pen = origin + shift + letter.At;
            if (exact) {
                const Vector2 at = painter.ToPixel(pen);
                // Rounding to quarters leaves at most four pictures of a letter per size: 10.6
                // becomes 10.5, which is pixel 10 and a shift of 0.5.
                const float quarter = std::round(at.x * 4) / 4, x = std::floor(quarter), y = std::round(at.y);
                const auto& picture =
                    fonts.Draw(letter.Glyph.Face, letter.Glyph.Index, wanted, quarter - x, fat * scale);
                if (!picture.Page) continue;
                painter.PixelPiece(picture.Page, {x + picture.At.x, y + picture.At.y, picture.Size.x, picture.Size.y},
                                   picture.Uv, painter.Shade(color));
            } else {
                // One pixel of the kept picture in the element's units. It scales position and
                // size, and turns `fat` from units into that picture's pixels.
                const float unit = _laidSize / _drawnPixels;
                const auto& picture = fonts.Draw(letter.Glyph.Face, letter.Glyph.Index, _drawnPixels, 0, fat / unit);
                if (!picture.Page) continue;
                const Vector2 at = pen + picture.At * unit, size = picture.Size * unit;
                painter.Piece(picture.Page, {at.x, at.y, size.x, size.y}, picture.Uv, painter.Shade(color));
            }
        }
    };

    // Shadows lie under outlines and are as fat.
    float fattest = 0;
    std::vector<const Decoration*> outlines, shadows;
    for (const Part* part : Place().Parts()) {
        if (part->GetRole() != Role::Decoration) continue;
        const auto* decoration = static_cast<const Decoration*>(part);
        (decoration->Width() > 0 ? outlines : shadows).push_back(decoration);
        fattest = std::max(fattest, decoration->Width());
    }
    auto shade = [&](const Decoration& decoration) {
        return decoration.Color().WithAlpha(decoration.Color().a * Color().a);
    };
    for (const Decoration* shadow : shadows)
        for (const Vector2 shift : shadow->Copies()) {
            const engine::Color color = shade(*shadow);
            draw(shift, fattest, &color);
        }
    for (const Decoration* outline : outlines) {
        const engine::Color color = shade(*outline);
        draw({}, outline->Width(), &color);
    }
    draw({}, 0, nullptr);
}

void Text::Describe(Fields& fields) {
    fields.Field("Text", _text);
    fields.Field("FontSize", _fontSize);
    fields.Field("LeastSize", _leastSize);
    fields.Field("Alignment", _alignment);
    fields.Field("Wraps", _wraps);
    fields.Field("Bold", _bold);
    fields.Field("Capitals", _capitals);
    fields.Field("LineSpacing", _lineSpacing);
    fields.Field("ShownCharacters", _shown);
    // The fields may have been filled past the setters, so letters and lines are made anew at the
    // next use.
    _read = _laid = false;
    Graphic::Describe(fields);
}

// --- What stands behind ---

std::vector<Vector2> Outline::Copies() const {
    std::vector<Vector2> copies;
    // Eight shifts on a circle, 45 degrees apart: with a width of 2, the second is about (1.41,
    // 1.41).
    for (int i = 0; i < 8; ++i) copies.push_back(Vector2{std::cos(i * Pi / 4), std::sin(i * Pi / 4)} * _width);
    return copies;
}

void Outline::Describe(Fields& fields) {
    fields.Field("Color", _color);
    fields.Field("Width", _width);
    Repaint();
}

void Shadow::Describe(Fields& fields) {
    fields.Field("Color", _color);
    fields.Field("Offset", _offset);
    Repaint();
}

}  // namespace engine

COMPONENT(engine::Text)
COMPONENT(engine::Outline)
COMPONENT(engine::Shadow)
