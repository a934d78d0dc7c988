#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class Clock;
class Transform;
}  // namespace engine

namespace world {

// Turns the screws of an airship.
class ScrewRotator final : public engine::Component {
public:
    void Inject(engine::Clock& clock) { _clock = &clock; }
    FIELDS(_screwSpeed, _screws, _chargerSpeed)
    void SetChargerSpeed(float times) { _chargerSpeed = times; }
    void Pause(bool pause) { _isPause = pause; }

private:
    void Update() override;
    float _screwSpeed = 10, _chargerSpeed = 0;  // degrees a second, and times that
    std::vector<engine::Ref<engine::Transform>> _screws;
    float _angle = 0;
    bool _isPause = false;
    engine::Clock* _clock = nullptr;
};

}  // namespace world
