#pragma once
#include "engine/scene/Component.h"

namespace markers {

// On a station: where its sign stands, and how large.
class StationMarkerComponent final : public engine::Component {
public:
    FIELDS(_height, _pivot, _joinIntoPivot, _scale)
    void Init();  // before it is marked

private:
    float _height = 0;  // over the ground; without one, above all that the station is made of
    engine::Ref<engine::Transform> _pivot;
    bool _joinIntoPivot = false;  // the sign moves with that
    float _scale = 1;
};

}  // namespace markers
