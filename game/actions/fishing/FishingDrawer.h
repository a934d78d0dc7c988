#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Line;
}

namespace actions {

// Marks the rod's tip, where the line begins.
class FishingRodTag final : public engine::Component {};

// The float on its line.
class FishingDrawer final : public engine::Component {
public:
    FIELDS(_line, _speed, _gravity)
    void Listen(engine::Callback<> onCollide, engine::Callback<> onMiss);  // the float fell on water, or elsewhere
    void Drop();                                                           // casts it
    void Hide();
    bool IsFishing() const;

private:
    void Update() override;
    engine::Ref<engine::Line> _line;
    float _speed = 20, _gravity = 9.81f;
    engine::Ref<engine::Transform> _startPosition;
    engine::Vector3 _velocity;
    bool _flying = false;
    engine::Callback<> _onCollide, _onMiss;
};

}  // namespace actions
