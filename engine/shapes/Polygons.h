#pragma once
// A solid while it is being built: flat faces with any number of corners, clockwise seen from outside. Operations keep
// a closed surface closed.

#include "engine/core/Maths.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace engine {

struct Polygons {
    struct Look {
        std::uint8_t Paint = 0;  // which of the solid's colours
        std::uint8_t Round = 0;  // degrees up to which light runs on to faces of its kind; 0: as the solid has it
        float Tone = 0;          // edges are worn lighter, grooves are darker
        bool operator==(const Look&) const = default;
    };
    struct Face {
        std::vector<int> Corners;
        Polygons::Look Look;
    };
    std::vector<Vector3> Points;
    std::vector<Face> Faces;

    int Add(Vector3 point) { return Points.push_back(point), static_cast<int>(Points.size()) - 1; }
    void AddFace(std::vector<int> corners, int paint = 0) {
        Faces.push_back({std::move(corners), {static_cast<std::uint8_t>(paint)}});
    }
    void Add(const Polygons& other);
    void Move(const Matrix& by);  // a mirroring one turns the faces too
    void Each(const std::function<Vector3(Vector3)>& move);

    Vector3 Normal(const Face& face) const;  // as long as twice the area
    // The cosine from which two faces are one surface, when the solid's own is this.
    static float Crease(const Face& a, const Face& b, float cosine) {
        const int round = std::min(a.Look.Round, b.Look.Round);
        return round ? std::min(cosine, std::cos(static_cast<float>(round) * ToRadians)) : cosine;
    }
    Bounds GetBounds() const;
    float Volume() const;
    bool Closed() const;  // each edge is run through as often one way as the other

    // Points closer than this become one; faces left with fewer than three go.
    void Weld(float distance = 1e-5f);
    // New corners where planes across an axis cut the faces, so that the solid can bend there. 0 is x, 1 y, 2 z.
    void Slice(int axis, const std::vector<float>& at);
    // Takes away what lies beyond the plane and closes the cut.
    void Cut(const Plane& plane, int paint = 0);
    // Takes away what lies inside another closed solid.
    void Subtract(const Polygons& other, int paint = 0);
    // Faces in one plane that touch become one.
    void Merge();
    // Breaks all edges sharper than the angle, by this width at most.
    void Bevel(float width, float degrees = 25);
    // Three corners for each triangle.
    std::vector<int> Triangles(const Face& face) const;

private:
    void DropIdleCorners();
};

}  // namespace engine
