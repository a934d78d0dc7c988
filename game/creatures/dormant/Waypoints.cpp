#include "game/creatures/dormant/Waypoints.h"

#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace creatures {

void Waypoints::SetSizeArea(float radius) {
    constexpr float perMetre = 5;
    if (_radius == 0) return;
    const auto count = static_cast<std::size_t>(std::max(1.f, radius * perMetre));
    if (count == _points.size()) return;
    _radius = radius;
    _points.clear();
    for (std::size_t i = 0; i < count; ++i) {
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / static_cast<float>(count);
        _points.push_back(_center + engine::Vector3{std::cos(angle), 0, std::sin(angle)} * radius);
    }
}
std::size_t Waypoints::Length() {
    if (_points.empty()) SetSizeArea(_radius);
    return _points.size();
}
engine::Vector3 Waypoints::GetCurrentPoint() {
    constexpr float usual = 8;
    if (_radius <= 0) _radius = usual;
    _currentPoint = std::min(_currentPoint, Length() - 1);
    return _points[_currentPoint];
}
engine::Vector3 Waypoints::GetNextPoint() {
    const engine::Vector3 point = GetCurrentPoint();
    _currentPoint = (_currentPoint + 1) % _points.size();
    return point;
}

}  // namespace creatures

COMPONENT(creatures::Waypoints)
