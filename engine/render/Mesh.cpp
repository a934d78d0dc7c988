/*
 * Holds triangles and what is derived from them: the count of corners, a box around all and one
 * for each bone. SetData works these out and drops the buffers on the card, which OnGpu builds
 * again when next asked. After LeaveTriangles the triangles are fetched through a function, while
 * parts, rest poses and boxes stay here.
 */
#include "engine/render/Mesh.h"

#include "engine/render/MeshGpu.h"

namespace engine {

Mesh::Mesh(MeshData data, std::string name) : _name(std::move(name)) { SetData(std::move(data)); }

Mesh::~Mesh() = default;

void Mesh::SetData(MeshData data) {
    _data = std::move(data);
    _there = nullptr;
    _corners = static_cast<std::uint32_t>(_data.Indices.size());
    _gpu.reset();
    _bounds = {};
    if (_data.Vertices.empty()) return;
    Vector3 least = _data.Vertices[0].Position, most = least;
    for (const Vertex& vertex : _data.Vertices) {
        const Vector3 p = vertex.Position;
        least = {std::min(least.x, p.x), std::min(least.y, p.y), std::min(least.z, p.z)};
        most = {std::max(most.x, p.x), std::max(most.y, p.y), std::max(most.z, p.z)};
    }
    _bounds = Bounds::Between(least, most);

    _boneBounds.assign(_data.Rest.size(), {});
    for (std::size_t i = 0; i < _data.Weights.size(); ++i)
        for (int k = 0; k < 4; ++k) {
            // Unused slots name bone 0 with a share of 0; counting them would stretch that bone's
            // box over vertices it doesn't move.
            if (!_data.Weights[i].Shares[k]) continue;
            std::optional<Bounds>& moved = _boneBounds.at(_data.Weights[i].Bones[k]);
            const Bounds at{_data.Vertices[i].Position, {}};
            moved = moved ? moved->With(at) : at;
        }
}

void Mesh::LeaveTriangles(std::function<MeshData()> there) {
    _there = std::move(there);
    _data = {{}, {}, std::move(_data.Parts), {}, std::move(_data.Rest)};
}

MeshData Mesh::Read() const {
    if (!_there) return _data;
    MeshData all = _there();
    all.Parts = _data.Parts;
    return all;
}

}  // namespace engine
