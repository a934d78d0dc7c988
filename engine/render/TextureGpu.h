#pragma once
#include "engine/render/Gl.h"
#include "engine/render/Texture.h"

namespace engine {

// Where a camera draws: with several samples for each pixel aside first, else straight onto the texture.
class DrawingBoard {
public:
    void Fit(const Texture& onto, int samples);
    void Use();
    void Finish(const Texture& onto);  // brings it onto the texture, edges smoothed

private:
    int _samples = -1, _width = 0, _height = 0;
    gl::Name<gl::Kind::Framebuffer> _frame;
    gl::Name<gl::Kind::Renderbuffer> _color, _depth;
};

struct Texture::Gpu {
    gl::Name<gl::Kind::Texture> Picture;
    gl::Name<gl::Kind::Framebuffer> Frame;  // of a target
    DrawingBoard Board;                     // for cameras that draw into it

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

// What was written on pages reaches the card in the same frame, shown or not: so no window waits for it.
void BringPages();
std::vector<std::weak_ptr<Texture>>& AllPages();

}  // namespace engine
