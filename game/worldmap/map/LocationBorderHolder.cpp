#include "game/worldmap/map/LocationBorderHolder.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

#include <algorithm>

namespace worldmap {

engine::Rect LocationBorderHolder::Bounds() const {
    const engine::Vector3 at = GetTransform().Position(), scale = GetTransform().LocalScale();
    const auto [left, right] =
        std::minmax({at.x + _left->LocalPosition().x * scale.x, at.x + _right->LocalPosition().x * scale.x});
    const auto [bottom, top] =
        std::minmax({at.z + _bottom->LocalPosition().z * scale.z, at.z + _top->LocalPosition().z * scale.z});
    return {left, bottom, right - left, top - bottom};
}
float LocationBorderHolder::Yaw() const { return GetTransform().EulerAngles().y; }

}  // namespace worldmap

COMPONENT(worldmap::LocationBorderHolder)
