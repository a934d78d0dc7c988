#include "engine/shapes/Rays.h"
#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"

#include <thread>

namespace engine {

void ShadeCorners(ShapePart& body) {
    struct Placed {
        ShapePart* Part;
        Matrix Place;
    };
    std::vector<Placed> parts;
    std::function<void(ShapePart&, const Matrix&)> gather = [&](ShapePart& part, const Matrix& above) {
        const Matrix place = above * Matrix::Place(part.At, part.Turn, Vector3::One());
        if (part.Near) parts.push_back({&part, place});
        for (ShapePart& child : part.Children) gather(child, place);
    };
    gather(body, {});

    std::vector<RayTargets::Triangle> triangles;
    std::size_t all = 0;  // vertices
    Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
    for (const Placed& placed : parts) {
        const MeshData& mesh = placed.Part->Near->Data();
        all += mesh.Vertices.size();
        for (std::size_t i = 0; i < mesh.Indices.size(); i += 3) {
            auto corner = [&](std::size_t c) {
                return placed.Place.Point(mesh.Vertices[mesh.Indices[i + c]].Position);
            };
            const Vector3 a = corner(0);
            triangles.push_back({a, corner(1) - a, corner(2) - a});
            low = {std::min(low.x, a.x), std::min(low.y, a.y), std::min(low.z, a.z)};
            high = {std::max(high.x, a.x), std::max(high.y, a.y), std::max(high.z, a.z)};
        }
    }
    const float size = (high - low).Length(), reach = std::clamp(size * 0.25f, 0.05f, 2.f);
    const RayTargets targets(std::move(triangles));

    // Evenly spread over the ball; each vertex uses those over its surface. A huge shape makes do with fewer.
    std::vector<Vector3> ways(std::clamp<std::size_t>(4000000 / (all + 1), 20, 64));
    for (std::size_t i = 0; i < ways.size(); ++i) {
        const float height = 1 - 2 * (static_cast<float>(i) + 0.5f) / static_cast<float>(ways.size()),
                    angle = static_cast<float>(i) * 2.39996f;
        const float flat = std::sqrt(1 - height * height);
        ways[i] = {std::cos(angle) * flat, height, std::sin(angle) * flat};
    }
    for (const Placed& placed : parts)
        for (Mesh* level = placed.Part->Near.get(); level; level = level->Simpler().get()) {
            MeshData mesh = level->Data();
            auto shade = [&](std::size_t first, std::size_t end) {
                for (std::size_t i = first; i < end && !workshop::Ending(); ++i) {
                    Vertex& vertex = mesh.Vertices[i];
                    const Vector3 normal = placed.Place.Direction(vertex.Normal);
                    const Vector3 from = placed.Place.Point(vertex.Position) + normal * (size * 0.002f);
                    float open = 0, all = 0;
                    for (const Vector3 way : ways) {
                        const float slope = Dot(way, normal);
                        if (slope < 0.1f) continue;
                        all += slope;
                        const RayTargets::Hit hit = targets.Nearest({from, way}, reach);
                        open += slope * (hit.Triangle < 0 ? 1 : 0.75f * hit.Distance / reach);
                    }
                    const float light = all > 0 ? open / all : 1;
                    vertex.Color.a = static_cast<std::uint8_t>(255 * (0.3f + 0.7f * light));
                }
            };
            // A large shape is shared out: it is the one that everybody waits for.
            const std::size_t count = mesh.Vertices.size();
            const std::size_t hands = std::clamp<std::size_t>(count / 2000, 1, std::thread::hardware_concurrency() + 1);
            std::vector<std::jthread> others;
            for (std::size_t hand = 1; hand < hands; ++hand)
                others.emplace_back(shade, count * hand / hands, count * (hand + 1) / hands);
            shade(0, count / hands);
            others.clear();  // waits for them
            if (workshop::Ending()) return;
            level->SetData(std::move(mesh));
        }
}

}  // namespace engine
