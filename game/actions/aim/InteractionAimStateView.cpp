#include "game/actions/aim/InteractionAimStateView.h"

#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityAimText.h"

namespace actions {

void InteractionAimStateView::Show(InteractionAimState state) {
    for (const InteractionAimStateObjects& each : _list) each.Go->SetActive(false);
    if (state != InteractionAimState::Target && state != InteractionAimState::Hit)
        ResetTarget();  // nobody is before him
    for (const InteractionAimStateObjects& each : _list)
        if (each.State == state) each.Go->SetActive(true);
}
void InteractionAimStateView::ShowTargetAcquired(float duration) {
    constexpr engine::Vector2 around{42, 42};
    ResetTarget();
    _targetTween = GetWorld()
                       .Get<engine::Tweens>()
                       .To(_targetAcquired.Get(), &engine::Rectangle::SizeDelta, &engine::Rectangle::SetSizeDelta,
                           around, duration)
                       .SetEase(engine::Ease::OutCubic);
}
void InteractionAimStateView::ResetTarget() {
    _targetTween.Kill();
    _targetAcquired->SetSizeDelta({0, 0});
}

void InteractionAimAnimation::Update() {
    _currentScale += _speed * _direction * GetWorld().GetClock().Delta();
    if (_currentScale > _maxScale) _direction = -1;
    if (_currentScale < _minScale) _direction = 1;
    GetTransform().SetLocalScale({_currentScale, _currentScale, 1});
}
void InteractionAimWithText::OnEnable() { _text->SetText(*ActivityAimText::AIM_TEXT); }

}  // namespace actions

COMPONENT(actions::InteractionAimStateView)
COMPONENT(actions::InteractionAimAnimation)
COMPONENT(actions::InteractionAimWithText)
