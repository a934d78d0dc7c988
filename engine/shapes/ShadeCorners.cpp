#include "engine/shapes/Noise.h"
#include "engine/shapes/Rays.h"
#include "engine/shapes/ShapeMaker.h"
#include "engine/shapes/Workshop.h"

#include <thread>

namespace engine {

namespace {

struct Placed {
    ShapePart* Part;
    Matrix Place;
};
void Gather(ShapePart& part, const Matrix& above, std::vector<Placed>& parts) {
    const Matrix place = above * Matrix::Place(part.At, part.Turn, Vector3::One());
    if (part.Near) parts.push_back({&part, place});
    for (ShapePart& child : part.Children) Gather(child, place, parts);
}

// What may stand in the light of a shape's corners.
class Surroundings {
public:
    explicit Surroundings(const std::vector<Placed>& parts) : _targets(Read(parts)) {}

    float LightAt(Vector3 place, Vector3 normal) const {
        const Vector3 from = place + normal * (_size * 0.002f);
        float open = 0, all = 0;
        for (const Vector3 way : _ways) {
            const float slope = Dot(way, normal);
            if (slope < 0.1f) continue;
            all += slope;
            const RayTargets::Hit hit = _targets.Nearest({from, way}, _reach);
            open += slope * (hit.Triangle < 0 ? 1 : 0.75f * hit.Distance / _reach);
        }
        return all > 0 ? open / all : 1;
    }

private:
    std::vector<RayTargets::Triangle> Read(const std::vector<Placed>& parts) {
        std::vector<RayTargets::Triangle> triangles;
        std::size_t vertices = 0;
        Vector3 low{1e9f, 1e9f, 1e9f}, high = -low;
        for (const Placed& placed : parts) {
            const MeshData& mesh = placed.Part->Near->Data();
            vertices += mesh.Vertices.size();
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
        _size = (high - low).Length(), _reach = std::clamp(_size * 0.25f, 0.05f, 2.f);
        // Each vertex uses those over its surface. A huge shape makes do with fewer.
        _ways.resize(std::clamp<std::size_t>(4000000 / (vertices + 1), 20, 64));
        for (std::size_t i = 0; i < _ways.size(); ++i) _ways[i] = Spread(i, _ways.size());
        return triangles;
    }

    float _size = 0, _reach = 0;
    std::vector<Vector3> _ways;
    RayTargets _targets;
};

}  // namespace

void ShadeCorners(ShapePart& body) {
    std::vector<Placed> parts;
    Gather(body, {}, parts);
    const Surroundings surroundings(parts);
    for (const Placed& placed : parts)
        for (Mesh* level = placed.Part->Near.get(); level; level = level->Simpler().get()) {
            MeshData mesh = level->Data();
            auto shade = [&](std::size_t first, std::size_t end) {
                for (std::size_t i = first; i < end && !workshop::Ending(); ++i) {
                    Vertex& vertex = mesh.Vertices[i];
                    const float light = surroundings.LightAt(placed.Place.Point(vertex.Position),
                                                             placed.Place.Direction(vertex.Normal));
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
