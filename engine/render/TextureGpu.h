#pragma once
#include "engine/render/Gl.h"
#include "engine/render/Texture.h"

namespace engine {

struct Texture::Gpu {
    gl::Name<gl::Kind::Texture> Picture;
    gl::Name<gl::Kind::Framebuffer> Frame;  // of a target

    struct Area {
        int Left = 0, Bottom = 0, Right = 0, Top = 0;
        bool Empty() const { return Right <= Left || Top <= Bottom; }
        Area With(Area other) const {
            if (Empty()) return other;
            return {std::min(Left, other.Left), std::min(Bottom, other.Bottom), std::max(Right, other.Right),
                    std::max(Top, other.Top)};
        }
    };
    Area Stale;  // set since it was last brought over
};

}  // namespace engine
