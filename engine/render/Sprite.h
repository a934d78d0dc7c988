#pragma once
#include "engine/render/Texture.h"

namespace engine {

// A named part of a picture. Shared and never changed once it is shown.
struct Sprite {
    std::string Name;
    std::shared_ptr<engine::Texture> Texture;
    Rect Area;                  // pixels of the texture, from its lower left corner
    Vector2 Pivot{0.5f, 0.5f};  // share of the area
    Vector4 Border;             // pixels that don't stretch: left, bottom, right, top
    float PixelsPerUnit = 100;  // in the world
    float Density = 1;          // texture pixels for each pixel told here: drawn sprites are finer than they measure

    static std::shared_ptr<Sprite> Whole(std::shared_ptr<engine::Texture> texture, std::string name = {});
    // Where the area lies on the texture, 0 to 1.
    Rect Uv() const {
        const float width = static_cast<float>(Texture->Width()) / Density;
        const float height = static_cast<float>(Texture->Height()) / Density;
        return {Area.x / width, Area.y / height, Area.width / width, Area.height / height};
    }
};

}  // namespace engine
