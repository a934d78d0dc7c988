/*
 * Lays out a text, caches the layout and turns its letters into textured rectangles in the world.
 * Written() builds the layout when it is first asked for, and both the bounds and Draw() go
 * through it. A change of text or size drops the layout; a change of colour doesn't, since colours
 * are mixed in while drawing.
 */
#include "engine/render/Text3D.h"

#include "engine/gui/Writing.h"
#include "engine/render/DrawList.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace engine {

void Text3D::SetText(std::string text) {
    if (text == _text) return;
    _text = std::move(text);
    _writing.reset();
    ContentChanged();
}

void Text3D::SetSize(float metres) {
    if (metres == _size) return;
    _size = metres;
    _writing.reset();
    ContentChanged();
}

const Writing& Text3D::Written() const {
    if (!_writing) {
        _writing = std::make_shared<Writing>();
        _writing->Set(GetWorld().Get<Fonts>(), _text);
        // Measured with almost endless room first, then laid out a thousandth wider than that,
        // which leaves the widest line some slack against rounding.
        _writing->Lay(_size, _writing->Measure(_size, 1e6f, 1).x * 1.001f, 0.5f, 1);
    }
    return *_writing;
}

Bounds Text3D::ContentBounds() const {
    const Vector2 size = Written().Size();
    return {{}, {size.x, size.y, 0}};
}

void Text3D::Draw(DrawList& list) {
    constexpr float Pixels = 64;  // of the drawn letters: sharp from near, soft enough from far
    const Writing& writing = Written();
    Fonts& fonts = GetWorld().Get<Fonts>();
    const float scale = _size / Pixels;
    const Vector2 size = writing.Size();
    std::vector<FlatCorner> corners;
    std::vector<std::uint16_t> indices;
    std::shared_ptr<Texture> page;
    // Has to run before page changes, since the gathered corners belong to the page they were
    // collected for.
    auto flush = [&] {
        list.AddFlat(*this, corners, indices, page.get(), WorldBounds().Center);
        corners.clear(), indices.clear();
    };
    const auto draw = [&](const Writing::Letter& letter, float outline) {
        const Fonts::Picture& picture = fonts.Draw(letter.Glyph.Face, letter.Glyph.Index, Pixels, 0, outline * Pixels);
        if (!picture.Page) return;
        // Indices have 16 bits: a batch holds 60004 corners at most, so its last index is 60003.
        if (picture.Page != page || corners.size() > 60000) flush(), page = picture.Page;
        const auto& style = writing.StyleOf(letter).Color;
        const engine::Color color = outline > 0 ? engine::Color::Black().WithAlpha(_color.a)
                                    : style     ? engine::Color(*style) * _color
                                                : _color;
        // Shifts by half the text's size: with a size of 2 by 0.3, a letter at (0, 0) starts from
        // (-1, 0.15), plus its picture's own offset.
        const Vector2 from = letter.At + picture.At * scale + Vector2{-size.x / 2, size.y / 2},
                      to = from + picture.Size * scale;
        const auto base = static_cast<std::uint16_t>(corners.size());
        for (const bool top : {false, true})
            for (const bool right : {false, true})
                corners.push_back(
                    {GetTransform().PointToWorld({right ? to.x : from.x, top ? to.y : from.y, 0}),
                     {picture.Uv.x + (right ? picture.Uv.width : 0), picture.Uv.y + (top ? picture.Uv.height : 0)},
                     Color32(color)});
        // Corners run bottom left, bottom right, top left, top right; the two triangles share the
        // diagonal from 0 to 3.
        for (const int corner : {0, 2, 3, 0, 3, 1}) indices.push_back(static_cast<std::uint16_t>(base + corner));
    };
    // All outlines are gathered before the first face, so that none lands on a neighbour's face.
    if (_outline > 0)
        for (const Writing::Letter& letter : writing.Letters()) draw(letter, _outline);
    for (const Writing::Letter& letter : writing.Letters()) draw(letter, 0);
    flush();
}

void Text3D::Describe(Fields& fields) {
    Renderer::Describe(fields);
    fields.Field("Text", _text);
    fields.Field("Color", _color);
    fields.Field("Size", _size);
    fields.Field("Outline", _outline);
    // Reading fills the fields directly, past the setters, so the layout is dropped here.
    if (fields.Reading()) _writing.reset();
}

}  // namespace engine

COMPONENT(engine::Text3D)
