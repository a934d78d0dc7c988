/*
 * Builds a ribbon from a list of points, anew at each Draw because its corners depend on where the
 * viewer is. Changes to points, width or space report ContentChanged, and the bounds are measured
 * in the space that Base names. With a rectangle, enabling adds a LineGraphic in place of the
 * usual renderer's start.
 */
#include "engine/render/Line.h"

#include "engine/gui/LineGraphic.h"
#include "engine/render/DrawList.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace engine {

void Line::OnEnable() {
    if (GetRectangle())
        Object().GetOrAdd<LineGraphic>();
    else
        Renderer::OnEnable();
}

void Line::SetPoints(std::vector<Vector3> points) {
    _points = std::move(points);
    ContentChanged();
}

void Line::SetPoint(std::size_t index, Vector3 point) {
    // New places before the index get the same point: setting index 5 in a list of two fills 2 to
    // 5.
    if (_points.size() <= index) _points.resize(index + 1, point);
    _points[index] = point;
    ContentChanged();
}

void Line::SetWidth(float width) {
    _width = width;
    ContentChanged();
}

void Line::SetInWorld(bool inWorld) {
    _inWorld = inWorld;
    ContentChanged();
}

const Transform* Line::Base() const { return _inWorld ? nullptr : &GetTransform(); }

Bounds Line::ContentBounds() const {
    if (_points.empty()) return {};
    Vector3 least = _points[0], most = least;
    for (const Vector3 p : _points) {
        least = {std::min(least.x, p.x), std::min(least.y, p.y), std::min(least.z, p.z)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y), std::max(most.z, p.z)};
    }
    Bounds bounds = Bounds::Between(least, most);
    // The ribbon reaches half a width to either side of its points.
    bounds.Size += Vector3::One() * _width;
    return bounds;
}

void Line::Draw(DrawList& list) {
    std::vector<Vector3> points = _points;
    if (!_inWorld)
        for (Vector3& point : points) point = GetTransform().PointToWorld(point);
    // Equal neighbours could leave a point without a direction along the line.
    points.erase(std::unique(points.begin(), points.end()), points.end());
    // Two corners a point make 60000 at most, which 16-bit indices can still number.
    if (points.size() < 2 || points.size() > 30000 || _width <= 0) return;

    // Two corners at each point, across the line as the viewer sees it. The picture repeats in squares along the way.
    std::vector<FlatCorner> corners;
    std::vector<std::uint16_t> indices;
    float along = 0;
    for (std::size_t i = 0; i < points.size(); ++i) {
        const Vector3 before = points[i ? i - 1 : 0], after = points[std::min(i + 1, points.size() - 1)];
        const Vector3 sight = list.Orthographic ? list.Forward : points[i] - list.Eye;
        // At a quarter of a pixel the ribbon is drawn four times as wide, with a quarter of its
        // alpha.
        const float pixels = std::min(list.PixelsOf(_width, points[i]), 1.f);  // thinner it would break: it pales
        const Vector3 across = Cross((after - before).Normalized(), sight).Normalized() * (_width / pixels / 2);
        const Color32 color = _color.WithAlpha(_color.a * pixels);
        if (i) along += Distance(before, points[i]);
        const float u = along / std::max(_width, 1e-4f);
        corners.push_back({points[i] + across, {u, 0}, color});
        corners.push_back({points[i] - across, {u, 1}, color});
        if (!i) continue;
        const auto base = static_cast<std::uint16_t>(i * 2);
        // Two triangles join this pair of corners to the one before: at the second point they are
        // 0, 1, 3 and 0, 3, 2.
        for (const int corner : {-2, -1, 1, -2, 1, 0}) indices.push_back(static_cast<std::uint16_t>(base + corner));
    }
    list.AddFlat(*this, corners, indices, nullptr, WorldBounds().Center);
}

void Line::Describe(Fields& fields) {
    Renderer::Describe(fields);
    fields.Field("Points", _points);
    fields.Field("Width", _width);
    fields.Field("Color", _color);
    fields.Field("InWorld", _inWorld);
}

}  // namespace engine

COMPONENT(engine::Line)
