#pragma once
// The crosshair's looks.

#include "engine/scene/Component.h"
#include "engine/time/Tween.h"
#include "game/actions/aim/InteractionAimState.h"

#include <vector>

namespace engine {
class Text;
}

namespace actions {

struct InteractionAimStateObjects {
    InteractionAimState State = InteractionAimState::None;
    engine::Ref<engine::SceneObject> Go;
    FIELDS(State, Go)
};

class InteractionAimStateView final : public engine::Component {
public:
    FIELDS(_list, _targetAcquired)
    void Show(InteractionAimState state);
    void ShowTargetAcquired(float duration);  // a frame closes in on the target
    void ResetTarget();

private:
    std::vector<InteractionAimStateObjects> _list;
    engine::Ref<engine::Rectangle> _targetAcquired;
    engine::Tween _targetTween;
};

// Grows and shrinks.
class InteractionAimAnimation : public engine::Component {
public:
    FIELDS(_speed, _minScale, _maxScale)

private:
    void Awake() override { _currentScale = _minScale; }
    void Update() override;
    float _speed = 0.4f, _minScale = 0.92f, _maxScale = 1.08f;
    float _currentScale = 1, _direction = 1;
};

// The same with the name of what a press would do.
class InteractionAimWithText final : public InteractionAimAnimation {
public:
    FIELDS_AFTER(InteractionAimAnimation, _text)

private:
    void OnEnable() override;
    engine::Ref<engine::Text> _text;
};

}  // namespace actions
