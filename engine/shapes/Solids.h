#pragma once
// The solids that a shape's text can name, ready to be placed and painted.

#include "engine/shapes/Polygons.h"
#include "engine/shapes/Recipe.h"

namespace engine {

struct Solid {
    Polygons Mesh;
    float Smooth = 50;  // degrees up to which the light runs on from face to face
    int Stripes = 1;    // paints that alternate over it; the next one is that of its ends
};

// "box", "ball", "tube", "ring", "coil", "turned", "plate", "sheet" or "rock", bent, tapered, cut and bevelled as the
// recipe says. The rough one, for the distance, has fewer sides and plain edges.
bool IsSolid(const Recipe& recipe);
Solid MakeSolid(const Recipe& recipe, bool rough, int seed);

}  // namespace engine
