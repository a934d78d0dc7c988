#pragma once
#include "engine/gui/Graphic.h"

namespace engine {

// Shows the Line on its object among the interface's elements, in their order. A Line there brings it along.
class LineGraphic final : public Graphic {
private:
    void LateUpdate() override;
    void Draw(Painter& painter) override;
    std::vector<Vector3> _points;
    float _width = 0;
};

}  // namespace engine
