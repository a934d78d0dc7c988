#pragma once
#include "engine/render/Terrain.h"

namespace engine {

// The ground that a recipe tells of, at any place, in the terrain's own space. Made once from the text; any thread may
// ask.
class TerrainGround final {
public:
    explicit TerrainGround(TerrainRecipe recipe);

    const TerrainRecipe Recipe;
    const HeightSamples& Samples() const { return _samples; }
    float HeightAt(float x, float z) const;  // as the samples have it; beyond them, the edge's
    Vector3 NormalAt(float x, float z) const;
    float Formed(float x, float z) const;  // as the layers tell it, everywhere
    float Growth(float x, float z) const;  // where plants stand in groups, 0 to 1

private:
    float Layered(float x, float z) const;
    std::vector<float> _spotHeights;
    HeightSamples _samples;
};

}  // namespace engine
