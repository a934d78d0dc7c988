#pragma once
// Soft bodies: rounded solids on bones that flow into each other and become one skin, which bends with the bones.

#include "engine/animation/Skeleton.h"
#include "engine/render/Mesh.h"

#include <vector>

namespace engine {

struct FleshSolid {
    enum Does : char { Add, Cut, Paint } Is = Add;
    int Bone = 0;
    Vector3 From, To;  // a limb between two points, or a ball when they are equal; in the figure's space at rest
    float Radius[2] = {0.05f, 0.05f};
    float Ring = 0;           // not a limb but a ring around y, so wide from middle to middle
    Vector3 Squash{1, 1, 1};  // its thickness along the axes of Turn
    Quaternion Turn;
    float Blend = 0.02f;  // how far it flows into what is there
    Color Tint;
};

struct FleshPart {
    std::string Name;
    bool Hidden = false;  // until someone wears it
    float Cell = 0.025f;  // the size of its triangles
    std::vector<FleshSolid> Solids;
    struct Edge {  // what lies in front of it, on its side of the body, is cut off flat
        Vector3 At, Normal;
    };
    std::vector<Edge> Edges;
    // Clothes are hollow and end in a hem: at such a plane, or around a solid.
    struct Hem {
        Edge Plane;
        bool Round = false;
        FleshSolid Solid;
    };
    std::vector<Hem> Hems;
    float Softness = 0.04f;  // how far the bones' pulls overlap
};

std::vector<FleshPart> ReadFlesh(const Skeleton& skeleton);
MeshData Grow(const FleshPart& part, const Skeleton& skeleton);

}  // namespace engine
