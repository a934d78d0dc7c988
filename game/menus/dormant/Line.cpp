#include "game/menus/dormant/Line.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/World.h"
#include "game/framework/utilities/D.h"
#include "game/ui/windows/WindowLayers.h"

#include <cmath>

namespace menus {

void Line::Draw(float x1, float y1, float x2, float y2) {
    const float across = x1 - x2, up = y1 - y2, length = std::hypot(across, up);
    const auto* controller = _bar.GetWorld().Find<ui::UIHudController>();
    const engine::Vector3 scale = controller ? controller->GetTransform().LocalScale() : engine::Vector3::One();
    _bar.SetWidth(std::hypot(across / scale.x, up / scale.y));
    if (length == 0) return;  // nothing is drawn, and there is no way to turn to
    const float angle = std::acos(across / length) * 57.29578f;
    _bar.SetPosition({(x1 + x2) / 2, (y1 + y2) / 2, 0});
    const engine::Vector3 turn = _bar.Rotation().EulerAngles();
    _bar.SetRotation(engine::Quaternion::Euler({turn.x, turn.y, angle}));
    framework::D::LogFormat("size = {0}", _bar.Width());
    framework::D::LogFormat("angle = {0}", angle);
}

}  // namespace menus
