#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <vector>

namespace menus {

// Draws boxes, lines and balls into the world, for whoever looks for a fault. No scene carries it.
class DrawGizmo final : public engine::Component {
public:
    void Describe(engine::Fields&) {}
    void AddCubeForDraw(engine::Vector3 center, engine::Vector3 size, engine::Color color = {0, 0, 1, 1});
    void AddLineForDraw(engine::Vector3 start, engine::Vector3 end, engine::Color color);
    void AddSphereForDraw(engine::Vector3 center, float radius, engine::Color color);
    void ClearCubes() { Clear(_cubes); }
    void ClearLines() { Clear(_lines); }
    void ClearSpheres() { Clear(_spheres); }

private:
    using Drawn = std::vector<engine::Ref<engine::SceneObject>>;
    void Add(Drawn& kind, std::vector<engine::Vector3> points, engine::Color color);
    static void Clear(Drawn& kind);
    Drawn _cubes, _lines, _spheres;
};

}  // namespace menus
