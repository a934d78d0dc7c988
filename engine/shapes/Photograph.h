#pragma once
#include "engine/render/Texture.h"
#include "engine/shapes/Shape.h"

namespace engine {

// How a shape is looked at. The light stands with the camera, so all pictures match.
struct Photo {
    int Width = 256, Height = 256;
    int Left = 0, Low = 0, Right = 0, Top = 0;  // the part of it that is wanted; all 0: everything
    int Samples = 3;                            // a side of each pixel
    Vector3 Turn;                               // of the shape
    Vector3 View{18, -28, 0};                   // of the camera
    float Margin = 0.06f;                       // share of the picture
    float Rim = 0;                              // pixels of dark line around it, so that it stands on any ground
    bool Ground = false;                        // on sand under the sky; else on nothing
    bool Buried = false;                        // the ground lies at 0, and hides what is below
    int Threads = 1;
};
std::shared_ptr<Texture> Photograph(const Shape& shape, const Photo& photo = {});

}  // namespace engine
