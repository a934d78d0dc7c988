#pragma once
// Flat triangles, back to front: what a canvas hands to the renderer. A sheet is kept between frames and reaches the
// graphics card only after Changed(). It is drawn as long as it lives and is Visible.

#include "engine/render/Material.h"
#include "engine/scene/World.h"

#include <array>

namespace engine {

class DrawList;

class Sheet final {
public:
    explicit Sheet(World& world);
    ~Sheet();
    Sheet(const Sheet&) = delete;

    struct Corner {
        Vector3 At;  // canvas units; z only where something is turned in depth
        Vector2 Uv;
        Color32 Color;
    };
    // A picture whose alpha counts. Along each side four cuts, rising, lie where the picture has its own four.
    using Cuts = std::array<float, 4>;
    struct Stencil {
        std::shared_ptr<engine::Texture> Picture;
        Cuts X{}, Y{}, U{}, V{};  // canvas units; shares of the picture
        bool operator==(const Stencil&) const = default;
    };
    // Neighbours that agree in all but their indices are best made one batch.
    struct Batch {
        std::shared_ptr<engine::Texture> Picture;    // none: white
        std::shared_ptr<engine::Material> Material;  // none: the plain one of the interface
        bool Clipped = false;
        Rect Clip;                           // canvas units
        Stencil Mask;                        // within the clip
        std::uint32_t First = 0, Count = 0;  // of the indices
    };
    std::vector<Corner> Corners;
    std::vector<std::uint32_t> Indices;  // three for each triangle, seen from both sides
    std::vector<Batch> Batches;
    Rect Covered;  // canvas units; nothing that lies behind shows there
    void Changed() { ++_version; }

    // Screen: over all cameras, by order; Place leads from canvas units to pixels from the window's lower left corner.
    // World: among what is translucent, sorted by distance; Place leads to the world.
    enum class Space { Screen, World };
    Space In = Space::Screen;
    Matrix Place;
    float Depth = 0;  // on the screen: pixels from which what is turned in depth is seen; 0 is flat
    int Order = 0;
    int Layer = 0;
    bool Before = false;  // in the world: nothing that stands between it and the eye hides it
    bool Visible = true;

    // For the renderer.
    void Upload();  // what has changed; Draw does it too
    void Draw(DrawList& list);

private:
    struct Gpu;
    World& _world;
    unsigned _version = 1;
    std::unique_ptr<Gpu> _gpu;
};

}  // namespace engine
