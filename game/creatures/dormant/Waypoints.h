#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace creatures {

// A circle of points to patrol on.
class Waypoints final : public engine::Component {
public:
    FIELDS(_radius, _center)
    void SetSizeArea(float radius);
    float GetRadius() const { return _radius; }
    std::size_t Length();
    engine::Vector3 GetPoint(std::size_t index) const { return _points.at(index); }
    engine::Vector3 GetCurrentPoint();
    engine::Vector3 GetNextPoint();  // this one, and on to the next

private:
    void Awake() override { SetSizeArea(_radius); }
    float _radius = 0;
    engine::Vector3 _center;
    std::vector<engine::Vector3> _points;
    std::size_t _currentPoint = 0;
};

}  // namespace creatures
