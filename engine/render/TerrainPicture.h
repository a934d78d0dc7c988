#pragma once
#include "engine/render/DrawList.h"
#include "engine/render/TerrainGround.h"

namespace engine {

// How a ground is drawn: in square patches, each as fine as its distance asks for, with its colours and slopes on
// pictures, so that a coarser patch is lit like the true ground.
class TerrainPicture final {
public:
    explicit TerrainPicture(const TerrainGround& ground);

    void Draw(DrawList& list, const Matrix& place, float pixelError, float baseDistance);
    const Bounds& GetBounds() const { return _bounds; }

private:
    // Metres that a patch may stray from the true ground, finest first.
    static constexpr std::array Errors{0.04f, 0.12f, 0.3f, 0.7f, 1.6f, 4.f, 10.f};
    struct Range {
        std::uint32_t First = 0, Count = 0;
        std::uint32_t Open = 0;  // without the walls below its border, which would throw shadows of their own
    };
    struct Patch {
        engine::Bounds Bounds;
        std::array<Range, Errors.size()> Levels;
    };
    void MakePatch(int left, int near);
    void MakeOutskirts();
    std::uint32_t Sunk(int x, int z);
    std::shared_ptr<Material> MakeMaterial(Rect area, int side) const;

    const TerrainGround& _ground;
    MeshData _data;
    std::vector<std::uint32_t> _sunk;  // twins below the samples on patch borders, which hide the cracks between levels
    std::vector<Patch> _patches;
    struct Far {
        engine::Bounds Bounds;
        Range Triangles;
    };
    std::vector<Far> _outskirts;  // all around, piece by piece
    Matrix _sunkPlace;
    Bounds _bounds;
    std::unique_ptr<Mesh> _mesh;
    std::shared_ptr<Material> _material, _outerMaterial;
};

}  // namespace engine
