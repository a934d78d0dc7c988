/*
 * Collects an element's pieces as corners in canvas space, four to a piece, while the runs beside
 * them count how many pieces in a row share a picture and material. Begin empties both and sets
 * the placement that later calls use. It also reads the pixel scale, so SetPixels has to come
 * before it. The clip is kept as a pointer and must outlive the drawing.
 */
#include "engine/gui/Painter.h"

namespace engine {

void Painter::Begin(const Matrix& place, float alpha, std::shared_ptr<Material> look, const Rect* clip) {
    _place = place, _alpha = alpha, _look = std::move(look), _clip = clip;
    Corners.clear(), Runs.clear();
    Rough = false, _solid = {};
    const auto& m = place.m;
    const bool upright = m[0][1] == 0 && m[1][0] == 0 && m[0][2] == 0 && m[1][2] == 0 && m[3][2] == 0;
    // Letters can stand on pixels only with equal, positive scales and no turn; without SetPixels
    // the product is 0 as well.
    _pixelScale = upright && m[0][0] > 0 && m[0][0] == m[1][1] ? m[0][0] * _inUnit : 0;
    _roughScale = std::max(0.05f, Vector3{m[1][0], m[1][1], m[1][2]}.Length() * (_inUnit > 0 ? _inUnit : 2));
}

bool Painter::Sees(const Rect& area) const {
    if (!_clip) return true;
    Vector2 low{INFINITY, INFINITY}, high = -low;
    for (const Vector2 corner :
         {area.Min(), Vector2{area.x, area.Max().y}, area.Max(), Vector2{area.Max().x, area.y}}) {
        const Vector3 at = _place.Point({corner.x, corner.y, 0});
        low = {std::min(low.x, at.x), std::min(low.y, at.y)};
        high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    }
    // Tests the box around the moved corners, so a turned area may count as seen when only its box
    // overlaps. Touching edges don't count.
    return low.x < _clip->Max().x && high.x > _clip->x && low.y < _clip->Max().y && high.y > _clip->y;
}

Rect Painter::Bounds() const {
    if (Corners.empty()) return {};
    Vector2 low{INFINITY, INFINITY}, high = -low;
    for (const Sheet::Corner& corner : Corners) {
        low = {std::min(low.x, corner.At.x), std::min(low.y, corner.At.y)};
        high = {std::max(high.x, corner.At.x), std::max(high.y, corner.At.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void Painter::Count(const std::shared_ptr<Texture>& picture) {
    // Only the last run is compared, which keeps the drawing order: pictures A, B, A make three
    // runs.
    if (Runs.empty() || Runs.back().Picture != picture) Runs.push_back({picture, _look, 0});
    ++Runs.back().Pieces;
}

void Painter::Piece(const std::shared_ptr<Texture>& picture, const Vector2 (&at)[4], const Vector2 (&uv)[4],
                    Color32 color) {
    Count(picture);
    for (int i = 0; i < 4; ++i) Corners.push_back({_place.Point({at[i].x, at[i].y, 0}), uv[i], color});
}

void Painter::Piece(const std::shared_ptr<Texture>& picture, const Rect& at, const Rect& uv, Color32 color) {
    const Vector2 a = at.Min(), b = at.Max(), s = uv.Min(), t = uv.Max();
    Piece(picture, {a, {a.x, b.y}, b, {b.x, a.y}}, {s, {s.x, t.y}, t, {t.x, s.y}}, color);
    constexpr float large = 300 * 200;
    // Size is measured in the element's units, before scaling; a translucent color or a material
    // of its own rules a piece out.
    if (color.a < 255 || _look || _pixelScale == 0 || at.width * at.height < large) return;
    const Vector2 low = _place.Point({a.x, a.y, 0}).xy(), high = _place.Point({b.x, b.y, 0}).xy();
    const Rect area{low.x, low.y, high.x - low.x, high.y - low.y};
    // One rectangle is kept, the largest so far, as two together need not form one.
    if (area.width * area.height > _solid.width * _solid.height && (!picture || picture->IsSolid(uv))) _solid = area;
}

Vector2 Painter::ToPixel(Vector2 point) const { return _place.Point({point.x, point.y, 0}).xy() * _inUnit + _middle; }

void Painter::PixelPiece(const std::shared_ptr<Texture>& picture, const Rect& at, const Rect& uv, Color32 color) {
    Count(picture);
    // Undoes ToPixel's last step: with 2 pixels in a unit and the middle at 100, pixel 120 becomes
    // 10. The corners skip _place, being on the canvas already.
    const Vector2 a = (at.Min() - _middle) / _inUnit, b = (at.Max() - _middle) / _inUnit, s = uv.Min(), t = uv.Max();
    Corners.push_back({{a.x, a.y, 0}, s, color});
    Corners.push_back({{a.x, b.y, 0}, {s.x, t.y}, color});
    Corners.push_back({{b.x, b.y, 0}, t, color});
    Corners.push_back({{b.x, a.y, 0}, {t.x, s.y}, color});
}

}  // namespace engine
