#pragma once
// One square of the WalkGraph, made from the triangles in it. Knows no scene, so that another thread can build it.

#include "engine/core/Maths.h"

#include <vector>

namespace engine {

struct WalkTile {
    static constexpr float Cell = 0.15f, Side = 320 * Cell;  // metres
    // Of a Character; a step is told too low, because heights are rounded.
    static constexpr float Height = 1.8f, Radius = 0.3f, Climb = 0.25f, Slope = 45;
    static constexpr float Border = Radius + 4 * Cell;  // that it must know of its neighbours

    int X = 0, Z = 0;
    std::vector<Vector3> Triangles;  // three points each, clockwise from above
    struct Link {                    // a ladder: both ways
        Vector3 From, To;
    };
    std::vector<Link> Links;          // that begin here
    std::vector<unsigned char> Mesh;  // for Detour; empty where nobody can walk

    void Build();
};

}  // namespace engine
