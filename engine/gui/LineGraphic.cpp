/*
 * Copies a line's color, material, points and width once a frame, and turns the copies into
 * four-cornered pieces when the element is drawn. Points and width are compared first, so a line
 * that rests asks for no repaint through them. Draw reads only what LateUpdate left, not the Line.
 */
#include "engine/gui/LineGraphic.h"

#include "engine/gui/Painter.h"
#include "engine/render/Line.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace engine {

void LineGraphic::LateUpdate() {
    const auto* line = Get<Line>();
    const bool shows = line && line->Running();
    // A clear color makes Draw return at once, so the points of a line that has stopped may stay.
    SetColor(shows ? line->Color() : engine::Color::Clear());
    if (!shows) return;
    SetMaterial(line->SharedMaterial());
    std::vector<Vector3> points = line->Points();
    if (line->InWorld())
        for (Vector3& point : points) point = GetTransform().PointToLocal(point);
    Set(_points, points, &LineGraphic::Repaint);
    Set(_width, line->Width(), &LineGraphic::Repaint);
}

void LineGraphic::Draw(Painter& painter) {
    if (Color().a <= 0 || _width <= 0) return;
    // Each stretch bends half of each corner, so that they meet without a gap.
    auto across = [&](std::size_t at) {
        const Vector2 before = (_points[at] - _points[at ? at - 1 : 0]).xy().Normalized();
        const Vector2 after = (_points[std::min(at + 1, _points.size() - 1)] - _points[at]).xy().Normalized();
        const Vector2 way = (before + after).Normalized();
        // Divides by the cosine of half the turn: at a right angle that is 0.71, and the corner
        // lies 0.71 widths out instead of 0.5. The floor of 0.4 holds sharp turns to 1.25 widths.
        const float bend = std::max(0.4f, Dot(way, before == Vector2{} ? after : before));
        return Vector2{-way.y, way.x} * (_width / 2 / bend);
    };
    float along = 0;
    for (std::size_t i = 1; i < _points.size(); ++i) {
        const Vector2 from = _points[i - 1].xy(), to = _points[i].xy(), a = across(i - 1), b = across(i);
        const float next = along + Distance(from, to) / _width;  // the picture repeats in squares
        painter.Piece(nullptr, {from - a, from + a, to + b, to - b}, {{along, 0}, {along, 1}, {next, 1}, {next, 0}},
                      painter.Shade(Color()));
        along = next;
    }
}

}  // namespace engine

COMPONENT(engine::LineGraphic)
