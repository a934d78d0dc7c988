#include "engine/render/SpriteRenderer.h"

#include "engine/render/DrawList.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Transform.h"

namespace engine {

void SpriteRenderer::SetSprite(std::shared_ptr<engine::Sprite> sprite) {
    _sprite = std::move(sprite);
    ContentChanged();
}

Vector2 SpriteRenderer::Size() const {
    return _size ? *_size : _sprite ? _sprite->Size / _sprite->PixelsPerUnit : Vector2{};
}

void SpriteRenderer::SetSize(Vector2 metres) {
    if (_size == metres) return;
    _size = metres;
    ContentChanged();
}

Bounds SpriteRenderer::ContentBounds() const {
    const Vector2 size = Size(), pivot = _sprite ? _sprite->Pivot : Vector2{0.5f, 0.5f};
    return {{size.x * (0.5f - pivot.x), size.y * (0.5f - pivot.y), 0}, {size.x, size.y, 0}};
}

void SpriteRenderer::Draw(DrawList& list) {
    if (!_sprite || _color.a <= 0 || !_sprite->Texture()) return;
    const Bounds bounds = ContentBounds();
    const Rect uv = _sprite->Uv();
    const Vector4 border = _sprite->Border;
    // Three bands each way: the outer ones are as wide as on the picture, unless there is less room.
    auto bands = [&](float least, float size, float from, float share, float area, float low, float high) {
        const float both = (low + high) / _sprite->PixelsPerUnit, fit = both > size ? size / both : 1;
        const float scale = fit / _sprite->PixelsPerUnit;
        return std::array<std::pair<float, float>, 4>{{{least, from},
                                                       {least + low * scale, from + share * low / area},
                                                       {least + size - high * scale, from + share * (1 - high / area)},
                                                       {least + size, from + share}}};
    };
    auto x = bands(bounds.Min().x, bounds.Size.x, uv.x, uv.width, _sprite->Size.x, border.x, border.z);
    auto y = bands(bounds.Min().y, bounds.Size.y, uv.y, uv.height, _sprite->Size.y, border.y, border.w);
    // A stick thinner than a pixel would break: it is drawn as wide as one, and pales.
    engine::Color color = _color;
    auto widen = [&](auto& places, Vector3 across) {
        const float pixels = list.PixelsOf(GetTransform().ToWorld().Direction(across).Length(), WorldBounds().Center);
        if (pixels <= 0 || pixels >= 1) return;
        const float middle = (places[0].first + places[3].first) / 2;
        for (auto& place : places) place.first = middle + (place.first - middle) / pixels;
        color.a *= pixels;
    };
    widen(x, {bounds.Size.x, 0, 0});
    widen(y, {0, bounds.Size.y, 0});
    std::vector<FlatCorner> corners;
    std::vector<std::uint16_t> indices;
    for (int row = 0; row < 4; ++row)
        for (int column = 0; column < 4; ++column) {
            const auto [left, u] = x[column];
            const auto [bottom, v] = y[row];
            corners.push_back({GetTransform().PointToWorld({left, bottom, 0}), {u, v}, color});
            if (row == 3 || column == 3 || x[column + 1].first <= left || y[row + 1].first <= bottom) continue;
            const int base = row * 4 + column;
            for (const int corner : {0, 4, 5, 0, 5, 1}) indices.push_back(static_cast<std::uint16_t>(base + corner));
        }
    list.AddFlat(*this, corners, indices, _sprite->Texture().get(), WorldBounds().Center);
}

void SpriteRenderer::Describe(Fields& fields) {
    Renderer::Describe(fields);
    fields.Field("Sprite", _sprite);
    fields.Field("Color", _color);
    fields.Field("Size", _size);
}

}  // namespace engine

COMPONENT(engine::SpriteRenderer)
