#include "game/player/hud/UiPointer.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"

#include <algorithm>
#include <cmath>

namespace player {

using engine::Camera, engine::Vector3;

Vector3 UiPointer::UiPosition() const {
    const Camera* camera = Camera::Main(_world);
    if (!camera) return {};
    const engine::Vector2 size = camera->PictureSize();
    return {std::floor(size.x / 2), std::floor(size.y / 2), 0};
}
Vector3 UiPointer::WorldToScreenPoint(Vector3 point) const {
    const Camera* camera = Camera::Main(_world);
    return camera ? camera->ToScreen(point) : Vector3();
}
Vector3 UiPointer::ClampVector(Vector3 value, Vector3 min, Vector3 max) {
    return {std::clamp(value.x, min.x, max.x), std::clamp(value.y, min.y, max.y), std::clamp(value.z, min.z, max.z)};
}

}  // namespace player

SERVICE(player::UiPointer)
