#pragma once
// For the renderer's own code: what one camera sees, or the sun for its shadows. Renderers add themselves to it,
// then it is sorted and drawn with as few changes and calls as can be.

#include "engine/render/Mesh.h"
#include "engine/render/Shader.h"
#include "engine/render/Sheet.h"

#include <span>

namespace engine {

class Renderer;

// The uniform block that CommonText declares.
struct FrameValues {
    Matrix ToClip;
    Vector4 Eye, SunWay, SunLight, SkyLight, GroundLight, HazeColor, HazeGlow, HazeShape, SkyTop;
    Vector4 ShadowRight, ShadowUp, ShadowDepth, ShadowFar, ShadowShape;
    Vector4 LampCount, LampPlace[8], LampLight[8], LampWay[8];
};

using FlatCorner = Sheet::Corner;  // of sprites, letters, lines

struct DrawItem {
    engine::Shader* Shader = nullptr;
    const Properties *Material = nullptr, *Block = nullptr;
    const Texture* Picture = nullptr;  // in place of the material's "_MainTex"
    GLuint Array = 0;
    GLenum IndexType = 0;                               // 0: no indices
    std::uint32_t First = 0, Count = 0, Instances = 0;  // no instances: placed by Place, and drawn with its equals
    const Matrix* Place = nullptr;
    std::uint32_t Places = 1;              // as many of them, side by side
    std::span<const Matrix> Pose;          // of a skinned one
    bool Mirrored = false, Again = false;  // Again: lies on what is drawn there already
    bool Dark = false;                     // no lamp reaches it
    float Depths = 1;                      // how many of all it takes up: with few it lies before the rest
    float Distance = 0, Size = 0;          // along the view; from its middle to its far end
    std::uint64_t Order = 0;
};

void DescribeCorners();  // how they lie in the bound buffer, to the bound vertex array

class DrawList {
public:
    // Distances that stand for kinds of things: they are drawn after all that is nearer. No pixel costs more than the
    // ground's, so it is drawn where nothing hides it.
    static constexpr float Ground = 1e4f, Sky = 1e5f, Small = 1e6f;

    Vector3 Eye, Forward;
    float PixelsPerMetre = 1;  // at a distance of one metre; in a picture without perspective everywhere
    bool Orthographic = false, ForShadows = false;
    bool IsSmoothed = false;  // its edges, later: alpha keeps them from what is drawn smooth already
    float Depths = 1;         // of what is added now

    float PixelsOf(float metres, Vector3 at) const {
        return metres * PixelsPerMetre / (Orthographic ? 1 : std::max(Distance(at, Eye), 0.1f));
    }

    // Their places, with 1 / range; whatever they don't reach is drawn without them.
    std::span<const Vector4> Lamps;
    bool Reached(const Bounds& bounds) const {
        return std::any_of(Lamps.begin(), Lamps.end(), [&](const Vector4& lamp) {
            const Vector3 at{lamp.x, lamp.y, lamp.z};
            return Distance(bounds.ClosestPoint(at), at) * lamp.w < 1;
        });
    }

    float FarSize = 60;                                        // pixels below which a simpler mesh will do
    const Mesh& Enough(const Mesh& mesh, float pixels) const;  // the simplest that will do for something so large

    std::array<Vector4, 6> Planes;  // around what is seen, facing in
    void SetPlanes(const Matrix& toClip);
    bool Sees(const Bounds& bounds) const {
        const Vector3 center = bounds.Center, half = bounds.Size * 0.5f;
        bool inside = true;
        for (const Vector4& p : Planes)
            inside &= p.x * center.x + p.y * center.y + p.z * center.z + p.w + std::abs(p.x) * half.x +
                          std::abs(p.y) * half.y + std::abs(p.z) * half.z >=
                      0;
        return inside;
    }

    // The same for a box that has been turned, which the one around it would enlarge.
    bool Sees(const Bounds& box, const Matrix& by) const {
        const Vector3 center = by.Point(box.Center), half = box.Size * 0.5f;
        const Vector3 x = by.Direction({half.x, 0, 0}), y = by.Direction({0, half.y, 0}),
                      z = by.Direction({0, 0, half.z});
        return std::all_of(std::begin(Planes), std::end(Planes), [&](const Vector4& p) {
            const Vector3 way{p.x, p.y, p.z};
            return Dot(way, center) + p.w + std::abs(Dot(way, x)) + std::abs(Dot(way, y)) + std::abs(Dot(way, z)) >= 0;
        });
    }

    // Wholly, whatever the depth, and not just at the edge.
    bool Holds(const Bounds& bounds) const {
        const Vector3 center = bounds.Center, half = bounds.Size * 0.5f;
        return std::all_of(Planes.begin(), Planes.begin() + 4, [&](const Vector4& p) {
            return p.x * center.x + p.y * center.y + p.z * center.z + p.w - std::abs(p.x) * half.x -
                       std::abs(p.y) * half.y - std::abs(p.z) * half.z >=
                   0.05f;
        });
    }
    const DrawList* Apart = nullptr;  // what that one holds is left out here
    enum class Motion : char { Any, Still, Moving } Takes = Motion::Any;
    Bounds Around;  // of the moving things, as they lie in the picture

    // All parts of a mesh, each with its material. Places and poses must last until the frame is drawn.
    void Add(const Renderer& renderer, const Mesh& mesh, const Matrix& place, std::span<const Matrix> pose = {});
    void Add(DrawItem item);
    // Triangles in world space, seen from both sides. They are copied.
    void AddFlat(const Renderer& renderer, std::span<const FlatCorner> corners, std::span<const std::uint16_t> indices,
                 const Texture* picture, Vector3 center);

    std::uint64_t Print() const;  // the same as long as the solid things stand and look the same

    void Clear();
    void PaintSolid() { Paint(_solid, true); }
    void PaintClear() { Paint(_clear, true); }
    void PaintInOrder() { Paint(_clear, false); }
    int Draws = 0, Triangles = 0;

private:
    void Paint(std::vector<DrawItem>& items, bool sort);
    void SortSolid();
    void Upload(std::vector<DrawItem>& items);  // their places and flat corners
    void Run(const DrawItem& item, std::size_t equals, std::size_t firstPlace);
    void Place(const DrawItem& item, std::size_t firstPlace) const;
    void Draw(const DrawItem& item, unsigned variant, GLsizei instances);
    std::vector<DrawItem> _solid, _clear;
    std::vector<float> _places;  // three rows for each item that isn't instanced by itself
    std::vector<FlatCorner> _corners;
    std::vector<std::uint32_t> _flatIndices, _sortedIndices;
    gl::Name<gl::Kind::Buffer> _placeBuffer, _cornerBuffer, _indexBuffer;
    gl::Name<gl::Kind::VertexArray> _flatArray;
};

}  // namespace engine
