/*
 * Draws a sprite, a plain area or a bare texture into an element's rectangle, and answers how
 * opaque the sprite is at a point. Area() comes first, since it settles the rectangle that is
 * really used. Slices() then cuts it in three along both axes, and drawing, Stencil() and
 * AlphaAt() share those cuts, so that touches meet the same pixels that an unfilled sprite shows.
 * Partly filled images without kept borders go through FilledShape() instead, which gives corners
 * in a unit square that are laid over both the area and the sprite's part of the texture.
 */
#include "engine/gui/Image.h"

#include "engine/gui/Decoration.h"
#include "engine/gui/Painter.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {

const std::string& Image::SpriteName() const {
    static const std::string none;
    return _sprite ? _sprite->Name : none;
}

Vector2 Image::ContentSize(float) const { return _sprite ? _sprite->Size : Vector2{}; }

void Image::SetNativeSize() {
    if (_sprite) Place().SetSize(_sprite->Size);
}

Rect Image::Area() const {
    const Rect whole = Place().LocalRect();
    // The heights are checked because both ratios below divide by them or by what comes of them.
    if (!_keepsAspect || !_sprite || _sprite->Size.y <= 0 || whole.height <= 0) return whole;
    const float ratio = _sprite->Size.x / _sprite->Size.y;
    // The side that runs out first sets the size. A square sprite in a 200 x 100 rectangle has
    // ratio 1, and 200 > 100 * 1, so it becomes 100 x 100 in the middle.
    const Vector2 size = whole.width > whole.height * ratio ? Vector2{whole.height * ratio, whole.height}
                                                            : Vector2{whole.width, whole.width / ratio};
    return {whole.Center().x - size.x / 2, whole.Center().y - size.y / 2, size.x, size.y};
}

bool Image::KeepsBorders() const {
    // The comparison counts on Left, Right, Bottom and Top being the first values of Fill; a new
    // value put before Top would be taken for an edge.
    return _drawing == Drawing::Sliced || (_drawing == Drawing::Filled && _fill <= Fill::Top);
}

// Needs a sprite, so callers check for one first. Without kept borders the border is zero, the
// outer cuts fall together, and the middle piece is the whole sprite.
Sheet::Stencil Image::Slices(const Rect& area) const {
    const Rect uv = _sprite->Uv();
    const Vector4 border = KeepsBorders() ? _sprite->Border : Vector4{};
    // Borders that don't fit share the room.
    const float across = std::min(1.f, area.width / std::max(1e-3f, border.x + border.z));
    // With 30 units of border on both sides and an area 40 wide, the factor across is 40 / 60, so
    // both shrink to 20 and the middle has no width left. The texture cuts keep the full border,
    // which is then squeezed rather than cropped.
    const float up = std::min(1.f, area.height / std::max(1e-3f, border.y + border.w));
    const float du = uv.width / _sprite->Size.x, dv = uv.height / _sprite->Size.y;
    return {_sprite->Texture(),
            {area.x, area.x + border.x * across, area.Max().x - border.z * across, area.Max().x},
            {area.y, area.y + border.y * up, area.Max().y - border.w * up, area.Max().y},
            {uv.x, uv.x + border.x * du, uv.Max().x - border.z * du, uv.Max().x},
            {uv.y, uv.y + border.y * dv, uv.Max().y - border.w * dv, uv.Max().y}};
}

Sheet::Stencil Image::Stencil(const Matrix& place) const {
    Sheet::Stencil stencil = Slices(Area());
    // A negative scale mirrors the cuts and leaves them falling. Turning round both lists makes
    // the places rise again while every cut keeps its own texture coordinate. Just scale and shift
    // are taken from the matrix.
    auto lay = [](Sheet::Cuts& at, Sheet::Cuts& from, float scale, float shift) {
        for (float& cut : at) cut = cut * scale + shift;
        if (scale < 0) std::reverse(at.begin(), at.end()), std::reverse(from.begin(), from.end());
    };
    lay(stencil.X, stencil.U, place.m[0][0], place.m[3][0]);
    lay(stencil.Y, stencil.V, place.m[1][1], place.m[3][1]);
    return stencil;
}

float Image::AlphaAt(Vector2 point) const {
    // Without a sprite or texture, and for a target that is rendered into, there are no pixels to
    // ask, so the point counts as opaque.
    if (!_sprite || !_sprite->Texture() || _sprite->Texture()->IsTarget()) return 1;
    const Rect area = Area();
    if (!area.Contains(point)) return 0;
    const Sheet::Stencil grid = Slices(area);
    // Finds the third that holds the point and carries its share of that third over to the
    // texture. A third without length gives its first cut, which avoids a division by zero.
    auto along = [](const Sheet::Cuts& from, const Sheet::Cuts& to, float at) {
        const int i = at < from[1] ? 0 : at < from[2] ? 1 : 2;
        const float length = from[i + 1] - from[i];
        return length > 0 ? to[i] + (at - from[i]) / length * (to[i + 1] - to[i]) : to[i];
    };
    const Vector2 uv{along(grid.X, grid.U, point.x), along(grid.Y, grid.V, point.y)};
    const auto& texture = *_sprite->Texture();
    return texture
        .Pixel(static_cast<int>(uv.x * static_cast<float>(texture.Width())),
               static_cast<int>(uv.y * static_cast<float>(texture.Height())))
        .a;
}

namespace {

// The part of the unit square that a hand sweeps: its corners in turn, the centre first.
std::vector<Vector2> Sweep(Vector2 centre, float from, float sweep) {
    // Follows a ray from the centre to the nearest side it meets. From (0.5, 0.5) at 90 degrees
    // the way is (1, 0), the right side is 0.5 away, and the result is (1, 0.5). Directions almost
    // level with a side skip it, as dividing by them would blow up.
    auto border = [&](float degrees) {  // 0 is up, clockwise
        const Vector2 way{std::sin(degrees * ToRadians), std::cos(degrees * ToRadians)};
        float far = 1e9f;
        if (way.x > 1e-6f) far = std::min(far, (1 - centre.x) / way.x);
        if (way.x < -1e-6f) far = std::min(far, -centre.x / way.x);
        if (way.y > 1e-6f) far = std::min(far, (1 - centre.y) / way.y);
        if (way.y < -1e-6f) far = std::min(far, -centre.y / way.y);
        return centre + way * far;
    };
    std::vector<Vector2> shape{centre, border(from)};
    std::vector<std::pair<float, Vector2>> corners;
    for (const Vector2 corner : {Vector2{0, 0}, Vector2{0, 1}, Vector2{1, 1}, Vector2{1, 0}}) {
        const Vector2 way = corner - centre;
        // A quarter has its centre in a corner, and that corner has no direction.
        if (way == Vector2{}) continue;
        float turn = std::atan2(way.x, way.y) * ToDegrees - from;
        // Brings the angle into 0 to 360, counted from the start of the sweep, so the corners sort
        // in the order the hand passes them. The small margin below drops corners that the two end
        // points already stand on.
        turn -= std::floor(turn / 360) * 360;
        if (turn > 1e-3f && turn < sweep - 1e-3f) corners.emplace_back(turn, corner);
    }
    std::sort(corners.begin(), corners.end(), [](auto& a, auto& b) { return a.first < b.first; });
    for (const auto& corner : corners) shape.push_back(corner.second);
    shape.push_back(border(from + sweep));
    return shape;
}

std::vector<Vector2> FilledShape(Image::Fill fill, bool clockwise, float amount) {
    using Fill = Image::Fill;
    // The edge cases list the lower left corner first and the upper right one third; Draw() builds
    // its rectangle from these two.
    switch (fill) {
        case Fill::Left:
            return {{0, 0}, {0, 1}, {amount, 1}, {amount, 0}};
        case Fill::Right:
            return {{1 - amount, 0}, {1 - amount, 1}, {1, 1}, {1, 0}};
        case Fill::Bottom:
            return {{0, 0}, {0, amount}, {1, amount}, {1, 0}};
        case Fill::Top:
            return {{0, 1 - amount}, {0, 1}, {1, 1}, {1, 1 - amount}};
        default:
            break;
    }
    struct Hand {
        Vector2 centre;
        float from, whole;
    };
    // One entry for each Fill from Circle on, in the same order, since the index is the distance
    // from Circle. HalfAboutLeft is entry 4: centre (0, 0.5), starting upwards, 180 degrees in
    // full.
    static constexpr Hand Hands[] = {{{0.5f, 0.5f}, 0, 360},   {{0.5f, 0.5f}, 90, 360}, {{0.5f, 0.5f}, 180, 360},
                                     {{0.5f, 0.5f}, 270, 360}, {{0, 0.5f}, 0, 180},     {{0.5f, 1}, 90, 180},
                                     {{1, 0.5f}, 180, 180},    {{0.5f, 0}, 270, 180},   {{0, 0}, 0, 90},
                                     {{0, 1}, 90, 90},         {{1, 1}, 180, 90},       {{1, 0}, 270, 90}};
    const Hand& hand = Hands[static_cast<int>(fill) - static_cast<int>(Fill::Circle)];
    const float sweep = hand.whole * amount;
    // Against the clock the start moves instead of the end. A quarter of Circle sweeps 90 degrees,
    // from 270 to 360, and so grows leftwards from the top.
    return Sweep(hand.centre, clockwise ? hand.from : hand.from + hand.whole - sweep, sweep);
}

}  // namespace

void Image::Draw(Painter& painter) {
    if (Color().a <= 0 || (_keepsAspect && !_sprite)) return;
    const Rect area = Area();
    if (!painter.Sees(area)) return;
    const std::shared_ptr<engine::Texture> picture = _sprite ? _sprite->Texture() : nullptr;
    const Rect uv = _sprite ? _sprite->Uv() : Rect{};

    const bool isSliced = KeepsBorders() && _sprite && _sprite->Border != Vector4{};
    Rect shown = area;  // by a sliced sprite, which keeps its ends however little of it shows
    // Filled to 0.3 from the left, corner 0 is (0, 0) and corner 2 is (0.3, 1), so the nine pieces
    // are laid into 30% of the width.
    if (isSliced && _drawing == Drawing::Filled) {
        const auto corners = FilledShape(_fill, _clockwise, _amount);
        shown = {area.x + corners[0].x * area.width, area.y + corners[0].y * area.height,
                 (corners[2].x - corners[0].x) * area.width, (corners[2].y - corners[0].y) * area.height};
    }
    auto draw = [&](Vector2 shift, Color32 shade) {
        if (_drawing == Drawing::Filled && _amount <= 0) return;
        if (_drawing == Drawing::Filled && _amount < 1 && !isSliced) {
            const auto shape = FilledShape(_fill, _clockwise, _amount);
            // Five points give the pieces 0 1 2 3 and 0 3 4 4; the repeated last point makes the
            // second half of a piece empty when a triangle is left over.
            for (std::size_t i = 1; i + 1 < shape.size(); i += 2) {  // a fan, two triangles in a piece
                const Vector2 corners[] = {shape[0], shape[i], shape[i + 1], shape[std::min(i + 2, shape.size() - 1)]};
                Vector2 at[4], from[4];
                for (int c = 0; c < 4; ++c)
                    at[c] = area.Min() + corners[c] * area.Size() + shift, from[c] = uv.Min() + corners[c] * uv.Size();
                painter.Piece(picture, at, from, shade);
            }
        } else if (isSliced) {
            const auto [texture, x, y, u, v] = Slices(shown);
            for (int row = 0; row < 3; ++row)
                for (int i = 0; i < 3; ++i)
                    if (x[i + 1] > x[i] && y[row + 1] > y[row])
                        painter.Piece(picture, {x[i] + shift.x, y[row] + shift.y, x[i + 1] - x[i], y[row + 1] - y[row]},
                                      {u[i], v[row], u[i + 1] - u[i], v[row + 1] - v[row]}, shade);
        } else {
            painter.Piece(picture, {area.x + shift.x, area.y + shift.y, area.width, area.height}, uv, shade);
        }
    };

    // Decorations are painted before the image so that they lie behind it, and they fade with its
    // alpha.
    for (const Part* part : Place().Parts()) {
        if (part->GetRole() != Role::Decoration) continue;
        const auto& decoration = static_cast<const Decoration&>(*part);
        const Color32 shade = painter.Shade(decoration.Color() * engine::Color::White().WithAlpha(Color().a));
        for (const Vector2 shift : decoration.Copies()) draw(shift, shade);
    }
    draw({}, painter.Shade(Color()));
}

void Image::Describe(Fields& fields) {
    fields.Field("Sprite", _sprite);
    fields.Field("Drawing", _drawing);
    fields.Field("KeepsAspect", _keepsAspect);
    fields.Field("Fill", _fill);
    fields.Field("Clockwise", _clockwise);
    fields.Field("FillAmount", _amount);
    fields.Field("HitAlpha", _hitAlpha);
    Graphic::Describe(fields);
}

void TextureImage::Draw(Painter& painter) {
    if (Color().a > 0 && _texture) painter.Piece(_texture, Place().LocalRect(), _area, painter.Shade(Color()));
}

void TextureImage::Describe(Fields& fields) {
    fields.Field("Texture", _texture);
    fields.Field("Area", _area);
    Graphic::Describe(fields);
}

}  // namespace engine

COMPONENT(engine::Image)
COMPONENT(engine::TextureImage)
