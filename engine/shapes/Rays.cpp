#include "engine/shapes/Rays.h"

#include <numeric>

namespace engine {
namespace {

Vector3 Least(Vector3 a, Vector3 b) { return {std::min(a.x, b.x), std::min(a.y, b.y), std::min(a.z, b.z)}; }
Vector3 Most(Vector3 a, Vector3 b) { return {std::max(a.x, b.x), std::max(a.y, b.y), std::max(a.z, b.z)}; }
Vector3 Middle(const RayTargets::Triangle& t) { return t.A + (t.AB + t.AC) / 3; }

bool Meets(const RayTargets::Triangle& triangle, const Ray& ray, RayTargets::Hit& hit) {
    const Vector3 across = Cross(ray.Direction, triangle.AC);
    const float determinant = Dot(triangle.AB, across);
    if (std::abs(determinant) < 1e-14f) return false;
    const Vector3 from = ray.Origin - triangle.A;
    hit.B = Dot(from, across) / determinant;
    if (hit.B < 0 || hit.B > 1) return false;
    const Vector3 other = Cross(from, triangle.AB);
    hit.C = Dot(ray.Direction, other) / determinant;
    if (hit.C < 0 || hit.B + hit.C > 1) return false;
    hit.Distance = Dot(triangle.AC, other) / determinant;
    return hit.Distance > 0;
}

}  // namespace

RayTargets::RayTargets(std::vector<Triangle> triangles) : _triangles(std::move(triangles)), _given(_triangles.size()) {
    std::iota(_given.begin(), _given.end(), 0);
    _nodes.reserve(_triangles.size() + 2);
    _nodes.emplace_back();
    if (!_triangles.empty()) Build(0, 0, static_cast<std::uint32_t>(_triangles.size()));
    std::vector<Triangle> sorted;
    for (const int given : _given) sorted.push_back(_triangles[given]);
    _triangles = std::move(sorted);
}

void RayTargets::Build(std::size_t node, std::uint32_t first, std::uint32_t count) {
    Vector3 low{1e30f, 1e30f, 1e30f}, high = -low, lowMiddle = low, highMiddle = high;
    for (std::uint32_t i = first; i < first + count; ++i) {
        const Triangle& t = _triangles[_given[i]];
        for (const Vector3 corner : {t.A, t.A + t.AB, t.A + t.AC}) low = Least(low, corner), high = Most(high, corner);
        lowMiddle = Least(lowMiddle, Middle(t)), highMiddle = Most(highMiddle, Middle(t));
    }
    _nodes[node] = {low, high, first, count};
    if (count <= 4) return;
    const Vector3 size = highMiddle - lowMiddle;
    const int axis = size.x >= size.y && size.x >= size.z ? 0 : size.y >= size.z ? 1 : 2;
    auto along = [&](int i) {
        const Vector3 middle = Middle(_triangles[i]);
        return axis == 0 ? middle.x : axis == 1 ? middle.y : middle.z;
    };
    const auto begin = _given.begin() + first, half = begin + count / 2;
    std::nth_element(begin, half, begin + count,
                     [&](int a, int b) { return along(a) < along(b) || (along(a) == along(b) && a < b); });
    const std::size_t halves = _nodes.size();
    _nodes.resize(halves + 2);
    _nodes[node].First = static_cast<std::uint32_t>(halves);
    _nodes[node].Count = 0;
    Build(halves, first, count / 2);
    Build(halves + 1, first + count / 2, count - count / 2);
}

template <class Meet>
void RayTargets::Walk(const Ray& ray, const float& reach, Meet meet) const {
    auto inverse = [](float f) { return 1 / (std::abs(f) < 1e-12f ? std::copysign(1e-12f, f) : f); };
    const Vector3 slope{inverse(ray.Direction.x), inverse(ray.Direction.y), inverse(ray.Direction.z)};
    std::uint32_t road[64];
    int depth = 0;
    road[depth++] = 0;
    while (depth) {
        const Node& node = _nodes[road[--depth]];
        const Vector3 a = (node.Low - ray.Origin) * slope, b = (node.High - ray.Origin) * slope;
        const Vector3 in = Least(a, b), out = Most(a, b);
        const float enters = std::max({in.x, in.y, in.z, 0.f}), leaves = std::min({out.x, out.y, out.z, reach});
        if (enters > leaves) continue;
        if (!node.Count) {
            if (depth < 62) road[depth++] = node.First, road[depth++] = node.First + 1;
            continue;
        }
        for (std::uint32_t i = node.First; i < node.First + node.Count; ++i)
            if (meet(i)) return;
    }
}

RayTargets::Hit RayTargets::Nearest(const Ray& ray, float reach) const {
    Hit nearest;
    if (_triangles.empty()) return nearest;
    Walk(ray, reach, [&](std::uint32_t i) {
        Hit hit;
        if (Meets(_triangles[i], ray, hit) && hit.Distance < reach) {
            hit.Triangle = _given[i];
            reach = hit.Distance;
            nearest = hit;
        }
        return false;
    });
    return nearest;
}

bool RayTargets::Blocked(const Ray& ray, float reach) const {
    bool blocked = false;
    if (_triangles.empty()) return false;
    Walk(ray, reach, [&](std::uint32_t i) {
        Hit hit;
        return blocked = Meets(_triangles[i], ray, hit) && hit.Distance < reach;
    });
    return blocked;
}

}  // namespace engine
