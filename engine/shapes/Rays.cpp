#include "engine/shapes/Rays.h"

#include <array>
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
    if (!_triangles.empty()) Build(0, 0, static_cast<std::uint32_t>(_triangles.size()), 0);
    std::vector<Triangle> sorted;
    for (const int given : _given) sorted.push_back(_triangles[given]);
    _triangles = std::move(sorted);
}

void RayTargets::Build(std::size_t node, std::uint32_t first, std::uint32_t count, int depth) {
    struct Box {
        Vector3 Low{1e30f, 1e30f, 1e30f}, High{-1e30f, -1e30f, -1e30f};
        float Count = 0;
        void Add(const Box& other) { Low = Least(Low, other.Low), High = Most(High, other.High), Count += other.Count; }
        float Cost() const {  // how likely a ray meets it, times what it then costs
            const Vector3 size = High - Low;
            return Count > 0 ? (size.x * size.y + size.y * size.z + size.z * size.x) * Count : 0;
        }
    };
    auto boxOf = [&](const Triangle& t) {
        return Box{Least(t.A, Least(t.A + t.AB, t.A + t.AC)), Most(t.A, Most(t.A + t.AB, t.A + t.AC)), 1};
    };
    const auto begin = _given.begin() + first, end = begin + count;
    Box all, middles;
    for (auto given = begin; given != end; ++given) {
        const Triangle& triangle = _triangles[static_cast<std::size_t>(*given)];
        all.Add(boxOf(triangle));
        middles.Add({Middle(triangle), Middle(triangle), 1});
    }
    _nodes[node] = {all.Low, all.High, first, count};
    if (count <= 4) return;

    // Halves that rays seldom meet both: the best of a few cuts along each axis.
    constexpr int slots = 12;
    const Vector3 size = middles.High - middles.Low;
    float Vector3::*along = nullptr;
    int cut = 0;
    float least = 1e38f;
    auto slotOf = [&](int given, float Vector3::*axis) {
        const float share =
            (Middle(_triangles[static_cast<std::size_t>(given)]).*axis - middles.Low.*axis) / size.*axis;
        return std::clamp(static_cast<int>(share * slots), 0, slots - 1);
    };
    for (float Vector3::*axis : {&Vector3::x, &Vector3::y, &Vector3::z}) {
        if (!(size.*axis > 0)) continue;
        std::array<Box, slots> boxes, above;
        for (auto given = begin; given != end; ++given)
            boxes[static_cast<std::size_t>(slotOf(*given, axis))].Add(
                boxOf(_triangles[static_cast<std::size_t>(*given)]));
        for (std::size_t i = slots; i--;) {
            above[i] = boxes[i];
            if (i + 1 < slots) above[i].Add(above[i + 1]);
        }
        Box below;
        for (std::size_t i = 0; i + 1 < slots; ++i) {
            below.Add(boxes[i]);
            const float cost = below.Cost() + above[i + 1].Cost();
            if (below.Count > 0 && above[i + 1].Count > 0 && cost < least)
                least = cost, along = axis, cut = static_cast<int>(i);
        }
    }
    const auto half = along && depth < 32
                          ? std::stable_partition(begin, end, [&](int given) { return slotOf(given, along) <= cut; })
                          : begin + count / 2;
    const std::uint32_t lower = static_cast<std::uint32_t>(half - begin);
    const std::size_t halves = _nodes.size();
    _nodes.resize(halves + 2);
    _nodes[node].First = static_cast<std::uint32_t>(halves);
    _nodes[node].Count = 0;
    Build(halves, first, lower, depth + 1);
    Build(halves + 1, first + lower, count - lower, depth + 1);
}

template <class Meet>
void RayTargets::Walk(const Ray& ray, const float& reach, Meet meet) const {
    auto inverse = [](float f) { return 1 / (std::abs(f) < 1e-12f ? std::copysign(1e-12f, f) : f); };
    const Vector3 slope{inverse(ray.Direction.x), inverse(ray.Direction.y), inverse(ray.Direction.z)};
    auto enters = [&](const Node& node) {  // how far off; beyond all when it is missed
        const Vector3 a = (node.Low - ray.Origin) * slope, b = (node.High - ray.Origin) * slope;
        const Vector3 in = Least(a, b), out = Most(a, b);
        const float from = std::max(std::max(in.x, in.y), std::max(in.z, 0.f)),
                    to = std::min(std::min(out.x, out.y), std::min(out.z, reach));
        return from <= to ? from : 1e38f;
    };
    struct Stop {
        std::uint32_t Node;
        float At;
    } road[64];  // what is still to visit, the nearest on top
    int depth = 0;
    for (Stop next{0, enters(_nodes[0])};; next = road[--depth]) {
        if (next.At <= reach) {
            const Node* node = &_nodes[next.Node];
            while (!node->Count) {
                Stop near{node->First, enters(_nodes[node->First])},
                    far{node->First + 1, enters(_nodes[node->First + 1])};
                if (far.At < near.At) std::swap(near, far);
                if (far.At <= reach) road[depth++] = far;
                if (near.At > reach) break;
                node = &_nodes[near.Node];
            }
            for (std::uint32_t i = node->First; i < node->First + node->Count; ++i)
                if (meet(i)) return;
        }
        if (!depth) return;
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
