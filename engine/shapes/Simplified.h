#pragma once
#include "engine/render/Mesh.h"

namespace engine {

// The same surface with fewer triangles; no corner strays from it by more than the error, in metres. What is left keeps
// its colour, light and bones, and every part its place.
MeshData Simplified(const MeshData& mesh, float error);
// Of many leaves only every second, but twice as wide: from afar nobody counts them.
MeshData Thinned(const MeshData& mesh);

}  // namespace engine
