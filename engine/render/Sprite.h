#pragma once
#include "engine/render/Texture.h"

#include <functional>

namespace engine {

// Where a picture lies on a texture: its lower left corner, in the texture's own pixels.
struct TextureSpot {
    std::shared_ptr<Texture> Page;
    int X = 0, Y = 0;
};

// A named part of a picture. Shared and never changed once it is shown.
struct Sprite {
    std::string Name;
    Vector2 Size;               // in pixels
    Vector2 Pivot{0.5f, 0.5f};  // share of the size
    Vector4 Border;             // pixels that don't stretch: left, bottom, right, top
    float PixelsPerUnit = 100;  // in the world
    float Density = 1;          // texture pixels for each pixel told here: drawn sprites are finer than they measure
    // Asked once, when somebody first sees the sprite: until then its pixels take no memory.
    mutable std::function<TextureSpot()> Bring;

    static std::shared_ptr<Sprite> Whole(std::shared_ptr<engine::Texture> texture, std::string name = {});
    // On the game's thread.
    const std::shared_ptr<engine::Texture>& Texture() const { return Spot().Page; }
    Rect Uv() const;  // where it lies on the texture, 0 to 1

private:
    const TextureSpot& Spot() const;
    mutable TextureSpot _spot;
};

}  // namespace engine
