#include "game/ui/widgets/HudButtons.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/Material.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/framework/utilities/Objects.h"
#include "game/items/consuming/DurabilityDamageResolver.h"
#include "game/ui/support/UISupport.h"

#include <cmath>

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;

}  // namespace

void UIAnimatorButton::Show(bool state, engine::Callback<> onEndHide) {
    auto* animator = Get<engine::Animator>();
    if (!animator) return;
    _onEndHide = std::move(onEndHide);
    const bool isRunning = animator->Running();
    if (state) Object().SetActive(true);
    if (isRunning)
        animator->Fire(state ? "Show" : "Hide");
    else if (!state)
        EndHide();
}
void UIAnimatorButton::EndHide() {
    Object().SetActive(false);
    std::exchange(_onEndHide, {})();
    if (!_onChange) return;
    std::exchange(_onChange, {})();
    Show(true, {});
}
void UIAnimatorButton::ChangeView(engine::Callback<> onChange) {
    _onChange = std::move(onChange);
    Show(false, {});
}

void UIControlButton::SetSprite(std::shared_ptr<engine::Sprite> sprite, bool use) {
    if (_image) _image->SetSprite(std::move(sprite));
    SetUse(use);
}
void UIControlButton::SetUse(bool use) {
    if (_image) _image->SetColor(use ? _useColor : _standardColor);
}
void UIControlButton::Blink(bool cond) {
    if (_animator && _image && _image->Running()) _animator->Set("Cond", cond);
}
void UIControlButton::SetDurability(float durability) {
    if (_durabilityImage) {
        _durabilityImage->Object().SetActive(durability > 0);
        _durabilityImage->SetFillAmount(durability);
        if (_durabilityDamageResolver) _durabilityImage->SetColor(_durabilityDamageResolver->Evaluate(durability));
    }
    if (_image) _image->SetMaterial(durability > 0 ? nullptr : _brokenMaterial);
}
void UIControlButton::SetRemainAmount(int value) {
    if (!_remainAmount) return;
    _remainAmount->Object().SetActive(value > 0);
    _remainAmount->SetText(engine::ToText(value));
}
void UIControlButton::SetStamina(float segmentValue, float maxValue, float currentValue) {
    if (!_stamina) return;
    _stamina->InitSegments(segmentValue, maxValue);
    _stamina->SetValue(currentValue);
}
void UIControlButton::ChangeStamina(int current, int max) {
    if (_stamina) _stamina->ChangeValue(float(current), float(max));
}
void UIControlButton::ShowStamina(bool on) {
    if (_stamina) _stamina->Object().SetActive(on);
}
void UIControlButton::SetAmmo(bool on) {
    if (!_ammoBackground) return;
    _ammoBackground->SetActive(on);
    Activation::SetActive(_background.Get(), !on);
}

// Shown at once: it is there while it fades in, and goes only when it has faded out, by whomever.
void UIControlButtonWithTouchPad::Show(bool state, engine::Callback<>) {
    if (_fade.Playing() ? state == _isShowing : state == Object().Active()) return;
    auto& group = Object().GetOrAdd<engine::Group>();
    if (state && !Object().Active()) group.SetAlpha(0), Object().SetActive(true);
    _isShowing = state;
    _fade.Kill();  // its end would take away what is wanted again
    _fade = UISupport::DoAlpha(group, state ? 1 : 0, _fadeTime).OnEnd(this, [this, state] {
        _isShowing = false;
        Object().SetActive(state);
    });
}
void UIControlButtonWithTouchPad::Update() {
    const auto* group = Get<engine::Group>();
    if (group && group->Alpha() == 0 && !_isShowing) Object().SetActive(false);
}
void UIControlButtonWithTouchPad::OnDrag(engine::PointerEvent& event) {
    if (auto* pad = _uiLookTouchpad ? _uiLookTouchpad->Get<ILookTouchpad>() : nullptr) pad->SetCurrentEvent(&event);
}

void UIButtonSegmentedRadialIndicator::InitSegments(float segmentValue, float maxValue) {
    _segmentValue = segmentValue;
    _maxValue = maxValue;
    _segmentNum = segmentValue > 0 ? int(std::ceil(maxValue / segmentValue)) : 0;
    if (_segmentNum > 0 && _segment) {
        const float gap = std::max(0.2f * float(360 / _segmentNum), 1.f),
                    arc = (360 - gap * float(_segmentNum)) / float(_segmentNum);
        _segmentMaxFill = arc / 360;
        auto place = [&](std::vector<engine::Ref<engine::Image>>& images, const engine::Ref<engine::Transform>& root,
                         engine::Color color, int i) {
            if (int(images.size()) <= i) {
                auto& image = engine::Instantiate(*_segment, root ? &root->Object() : &Object());
                image.Object().SetName(engine::ToText(i));
                image.SetColor(color);
                images.emplace_back(&image);
            }
            images[i]->Object().SetActive(true);
            images[i]->SetFillAmount(_segmentMaxFill);
            images[i]->GetTransform().SetLocalEulerAngles({0, 0, gap * 0.5f + (gap + arc) * float(i)});
        };
        for (int i = 0; i < _segmentNum; ++i) {
            place(_segmentsActive, _activeRoot, _activeColor, i);
            place(_segmentsInactive, _inactiveRoot, _inactiveColor, i);
        }
    }
    for (auto* images : {&_segmentsActive, &_segmentsInactive})
        for (std::size_t i = std::size_t(_segmentNum); i < images->size(); ++i) (*images)[i]->Object().SetActive(false);
}

void UIButtonSegmentedRadialIndicator::SetValue(float value) {
    _currentValue = value;
    Snap(_segmentValue > 0 ? value / _segmentValue : 0);
}

void UIButtonSegmentedRadialIndicator::SetSegments(float segments) {
    for (int i = 0; i < std::min(_segmentNum, int(_segmentsActive.size())); ++i)
        _segmentsActive[i]->SetFillAmount(std::clamp(segments - float(i), 0.f, 1.f) * _segmentMaxFill);
}

void UIButtonSegmentedRadialIndicator::ChangeValue(float current, float max) {
    if (_segmentValue <= 0) return;
    if (!engine::About(max, _maxValue)) {
        InitSegments(_segmentValue, max);
        return SetValue(current);
    }
    if (engine::About(current, _currentValue)) return;
    _currentValue = current;
    if (!Object().ActiveInScene()) return Snap(current / _segmentValue);
    _targetSegments = current / _segmentValue;
    _down = _targetSegments < _currentSegments;  // from where it is on its way
    _changing = true;
}

void UIButtonSegmentedRadialIndicator::Snap(float segments) {
    _changing = false;
    SetSegments(_currentSegments = segments);
}

void UIButtonSegmentedRadialIndicator::Update() {
    if (!_changing) return;
    _currentSegments += (_down ? -_decayRate : _decayRate) * GetWorld().GetClock().Delta();
    const bool isThere = _down ? _currentSegments <= _targetSegments : _currentSegments >= _targetSegments;
    if (isThere)
        Snap(std::clamp(_targetSegments, 0.f, float(_segmentNum)));
    else
        SetSegments(_currentSegments);
}

}  // namespace ui

COMPONENT(ui::UIAnimatorButton)
COMPONENT(ui::UIButtonSegmentedRadialIndicator)
COMPONENT(ui::UIControlButton)
COMPONENT(ui::UIControlButtonWithTouchPad)
