#pragma once
#include "engine/scene/Component.h"

namespace menus {

// A bar of the interface between two points of the screen.
class Line final : public engine::Component {
public:
    void Describe(engine::Fields&) {}
    void Draw(float x1, float y1, float x2, float y2);
};

}  // namespace menus
