#pragma once
// Triangles that rays can meet: for the shade in corners, and for photographs of shapes.

#include "engine/core/Maths.h"

#include <cstdint>
#include <vector>

namespace engine {

class RayTargets final {
public:
    struct Triangle {
        Vector3 A, AB, AC;
    };
    struct Hit {
        float Distance = 0, B = 0, C = 0;  // shares of the corners B and C
        int Triangle = -1;                 // in the order in which they were given
    };

    explicit RayTargets(std::vector<Triangle> triangles);
    Hit Nearest(const Ray& ray, float reach = 1e30f) const;
    bool Blocked(const Ray& ray, float reach) const;

private:
    struct Node {
        Vector3 Low, High;
        std::uint32_t First = 0, Count = 0;  // of triangles; without any, First and the one behind it are its halves
    };
    void Build(std::size_t node, std::uint32_t first, std::uint32_t count, int depth);
    template <class Meet>
    void Walk(const Ray& ray, const float& reach, Meet meet) const;
    std::vector<Triangle> _triangles;
    std::vector<int> _given;
    std::vector<Node> _nodes;
};

}  // namespace engine
