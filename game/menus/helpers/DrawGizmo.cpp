#include "game/menus/helpers/DrawGizmo.h"

#include "engine/render/Line.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

#include <cmath>
#include <utility>

namespace menus {

using engine::Vector3;

// One stroke along all twelve edges.
void DrawGizmo::AddCubeForDraw(Vector3 center, Vector3 size, engine::Color color) {
    std::vector<Vector3> points;
    for (const Vector3& corner : {Vector3{-1, -1, -1},
                                  {1, -1, -1},
                                  {1, -1, 1},
                                  {-1, -1, 1},
                                  {-1, -1, -1},
                                  {-1, 1, -1},
                                  {1, 1, -1},
                                  {1, -1, -1},
                                  {1, 1, -1},
                                  {1, 1, 1},
                                  {1, -1, 1},
                                  {1, 1, 1},
                                  {-1, 1, 1},
                                  {-1, -1, 1},
                                  {-1, 1, 1},
                                  {-1, 1, -1}})
        points.push_back(center + Vector3{corner.x * size.x, corner.y * size.y, corner.z * size.z} / 2);
    _cubes.emplace_back(&Add(std::move(points), color));
}
// One stroke around it in three directions.
void DrawGizmo::AddSphereForDraw(Vector3 center, float radius, engine::Color color) {
    constexpr int Steps = 24;
    std::vector<Vector3> points;
    for (int way = 0; way < 3; ++way)
        for (int i = 0; i <= Steps; ++i) {
            const float angle = 6.2831853f * static_cast<float>(i) / Steps, a = std::cos(angle) * radius,
                        b = std::sin(angle) * radius;
            points.push_back(center + (way == 0 ? Vector3{a, 0, b} : way == 1 ? Vector3{a, b, 0} : Vector3{0, a, b}));
        }
    Add(std::move(points), color);
}

engine::SceneObject& DrawGizmo::Add(std::vector<Vector3> points, engine::Color color) {
    engine::SceneObject& object = GetWorld().Make("Gizmo");
    object.GetTransform().SetParent(&GetTransform());
    auto& line = object.Add<engine::Line>();
    line.SetWidth(0.03f);
    line.SetColor(color);
    line.SetPoints(std::move(points));
    return object;
}
void DrawGizmo::ClearCubes() {
    for (const auto& object : std::exchange(_cubes, {}))
        if (object) object->Destroy();
}

}  // namespace menus

COMPONENT(menus::DrawGizmo)
