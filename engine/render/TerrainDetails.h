#pragma once
#include "engine/render/DrawList.h"
#include "engine/render/TerrainGround.h"

#include <unordered_map>

namespace engine {

// The small things on a ground: grass, stones, and shapes that rules strew. Where each stands follows from the text
// alone.
class TerrainDetails final {
public:
    explicit TerrainDetails(const TerrainGround& ground);

    // Only seen: made around the viewer, square by square, and shrinking into the ground with the distance.
    void Draw(DrawList& list, const Matrix& place, float distance, float density, float waving);

    struct Standing {
        const GroundRule* Rule;
        Vector3 At;
        Quaternion Turn;
        float Scale;
    };
    // All that a rule puts on a part of the ground.
    static void Strew(const TerrainGround& ground, const GroundRule& rule, unsigned seed, Rect area,
                      std::vector<Standing>& to);

private:
    static constexpr float Square = 12;
    struct Kind {
        GroundRule Rule;
        std::vector<std::shared_ptr<const Mesh>> Meshes;  // taken in turn
    };
    struct Patch {
        std::vector<std::vector<Matrix>> Places;  // of each mesh of each kind
        Bounds Around;
    };
    const Patch& PatchAt(int x, int z);

    const TerrainGround& _ground;
    std::vector<Kind> _kinds;
    std::vector<const Mesh*> _meshes;
    std::unordered_map<std::int64_t, Patch> _patches;
    Material _material{"Details", "Details"};
};

}  // namespace engine
