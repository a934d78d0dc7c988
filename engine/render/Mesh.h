#pragma once
// Triangles, seen from the side where their corners run clockwise. Shared by all that show them; physics reads them
// too.

#include "engine/render/Color32.h"

#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

namespace engine {

struct Vertex {
    Vector3 Position;
    Vector3 Normal{0, 1, 0};
    Color32 Color;   // its alpha is light: 255 in the open, less in corners
    Vector2 Uv;      // on a shape it tells how the grain of wood or stone runs
    float Rope = 0;  // half its thickness, if it must never look thinner than a pixel
};

// Which bones move a vertex, and how much: shares of 255.
struct BoneWeights {
    std::uint8_t Bones[4] = {}, Shares[4] = {255};
};

struct MeshData {
    std::vector<Vertex> Vertices;
    std::vector<std::uint32_t> Indices;  // three for each triangle
    // One for each material, in order; none means all in one.
    struct Part {
        std::uint32_t First = 0, Count = 0;  // of the indices
    };
    std::vector<Part> Parts;
    std::vector<BoneWeights> Weights;  // for skinned ones, as many as vertices
    std::vector<Matrix> Rest;          // for each of at most 64 bones, from the mesh's space to the bone's, as built
};

class Mesh final {
public:
    explicit Mesh(MeshData data = {}, std::string name = {});
    ~Mesh();
    Mesh(const Mesh&) = delete;

    const std::string& Name() const { return _name; }
    const MeshData& Data() const { return _data; }
    void SetData(MeshData data);
    std::uint32_t Corners() const { return _corners; }  // three for each triangle
    // From now on its triangles lie there alone, and Data has none: most are never drawn, or soon on the card.
    void LeaveTriangles(std::function<MeshData()> there);
    MeshData Read() const;  // wherever they lie; on any thread
    const Bounds& GetBounds() const { return _bounds; }
    // Whether `holds` is true for any bone, asked with the box around what that bone moves, and the bone's pose.
    template <class F>
    bool AnyBone(std::span<const Matrix> pose, F holds) const {
        for (std::size_t i = 0; i < pose.size() && i < _boneBounds.size(); ++i)
            if (_boneBounds[i] && holds(*_boneBounds[i], pose[i])) return true;
        return pose.empty();
    }
    std::size_t PartCount() const { return _data.Parts.empty() ? 1 : _data.Parts.size(); }
    // The next simpler one with the same parts and bones, for the distance and for shadows; none: this one does always.
    const std::shared_ptr<Mesh>& Simpler() const { return _simpler; }
    void SetSimpler(std::shared_ptr<Mesh> mesh) { _simpler = std::move(mesh); }

    void LetGo() { _isLetGo = true; }  // nobody reads its triangles: they go once the card has them

    // For the renderer.
    struct Gpu;
    Gpu& OnGpu() const;

private:
    std::string _name;
    mutable MeshData _data;
    std::function<MeshData()> _there;
    std::uint32_t _corners = 0;
    bool _isLetGo = false;
    Bounds _bounds;
    std::vector<std::optional<Bounds>> _boneBounds;  // of the vertices that each moves
    std::shared_ptr<Mesh> _simpler;
    mutable std::unique_ptr<Gpu> _gpu;
};

}  // namespace engine
