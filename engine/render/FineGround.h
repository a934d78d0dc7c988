#pragma once
#include "engine/render/TerrainRecipe.h"

namespace engine {

class Texture;

// The ground from near, as a picture that repeats: slopes in red and green, light and dark in blue, single grains in
// alpha. Made when it is first asked for.
std::shared_ptr<Texture> FineGround(TerrainRecipe::Underfoot kind);
float FineContrast(TerrainRecipe::Underfoot kind);  // between its light and dark

}  // namespace engine
