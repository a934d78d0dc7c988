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
    static constexpr int PatchCells = 32, Levels = 6;
    struct Range {
        std::uint32_t First = 0, Count = 0;
        float Error = 0;  // metres that it strays from the true ground
    };
    struct Patch {
        engine::Bounds Bounds;
        Range Finest[Levels];
    };
    void MakePatch(int left, int near);
    void MakeOutskirts();
    std::uint32_t Sunk(int x, int z);
    std::shared_ptr<Material> MakeMaterial(Rect area, int side) const;

    const TerrainGround& _ground;
    MeshData _data;
    std::vector<std::uint32_t> _sunk;  // twins below the samples on patch borders, which hide the cracks between levels
    std::vector<Patch> _patches;
    Range _outskirts;
    Bounds _bounds;
    std::unique_ptr<Mesh> _mesh;
    std::shared_ptr<Material> _material, _outerMaterial;
};

}  // namespace engine
