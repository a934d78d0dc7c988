#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

namespace worldmap {

// In a place: how far its map reaches, from mark to mark. It may be scaled, and turned about the vertical.
class LocationBorderHolder final : public engine::Component {
public:
    FIELDS(_top, _bottom, _left, _right)
    engine::Rect Bounds() const;  // x and z, as if it weren't turned
    float Yaw() const;

private:
    engine::Ref<engine::Transform> _top, _bottom, _left, _right;
};

}  // namespace worldmap
