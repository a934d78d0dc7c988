#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <vector>

namespace menus {

// Draws boxes and balls into the world, for whoever looks for a fault. No scene carries it.
class DrawGizmo final : public engine::Component {
public:
    void Describe(engine::Fields&) {}
    void AddCubeForDraw(engine::Vector3 center, engine::Vector3 size, engine::Color color = {0, 0, 1, 1});
    void AddSphereForDraw(engine::Vector3 center, float radius, engine::Color color);
    void ClearCubes();

private:
    engine::SceneObject& Add(std::vector<engine::Vector3> points, engine::Color color);
    std::vector<engine::Ref<engine::SceneObject>> _cubes;
};

}  // namespace menus
