#include "game/ui/widgets/Widgets.h"

#include "engine/core/TypeName.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/framework/utilities/Objects.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>
#include <cmath>

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;

}  // namespace

void UIRadioButton::SetActive(bool isActive) {
    Activation::SetActive(Enabled.Get(), isActive);
    Activation::SetActive(Disabled.Get(), !isActive);
}

void UIRadioButtons::Listen(engine::Callback<int> onClick) {
    _onClick = std::move(onClick);
    for (int i = 0; i < int(_options.size()); ++i)
        if (_options[i].Button) _options[i].Button->Listen(engine::Callback<int>(this, &UIRadioButtons::OnClick), i);
}
void UIRadioButtons::Unlisten() {
    _onClick = {};
    for (auto& option : _options)
        if (option.Button) option.Button->Unlisten();
}
void UIRadioButtons::Set(int index) {
    if (index < 0 || index > int(_options.size())) return;
    for (int i = 0; i < int(_options.size()); ++i) _options[i].SetActive(i == index);
}
void UIRadioButtons::Clear() { Set(int(_options.size())); }
void UIRadioButtons::OnClick(int index) {
    Set(index);
    _onClick(index);
}

void PulsingIcon::Swell(float scale, float value) {
    if (!_sprite || std::exchange(_playing, true)) return;
    const float half = std::max(0.25f, value) / 2;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _tween = tweens.Sequence(this)
                 .Append(tweens.Scale(*_sprite, scale, half).SetEase(engine::Ease::InExpo))
                 .Append(tweens.Scale(*_sprite, 1, half).SetEase(engine::Ease::OutExpo))
                 .OnEnd(this, &PulsingIcon::Reset);
}

void UIAlphaDecaying::Awake() {
    _widget = &Object().GetOrAdd<engine::Group>();
    _widget->SetAlpha(0);
    Object().SetActive(false);
}
bool UIAlphaDecaying::IsVisible() const { return _widget && _widget->Alpha() > 0; }
void UIAlphaDecaying::Act(float amount) {
    Object().SetActive(true);
    if (!_widget) return;      // what it lies in is hidden
    Object().SetActive(true);  // again: when it wakes only now, it has just hidden itself
    _sequence.Kill();
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _sequence = tweens.Sequence(this)
                    .Append(tweens.Fade(*_widget, std::clamp(amount, 0.25f, 1.f), 0.2f))
                    .Wait(amount * 0.25f)
                    .Append(tweens.Fade(*_widget, 0, 0.5f))
                    .OnEnd(this, [this] { Object().SetActive(false); });
}

void UIProgressBarHideable::Start() {
    if (_container && _value == 0) _container->SetAlpha(0);
}
void UIProgressBarHideable::Set(float value) {
    constexpr float Unseen = 0.001f;
    if (!_container || std::abs(value - _value) < Unseen) return;
    if (std::abs(value) < Unseen)
        UISupport::DoAlpha(*_container, 0, 0.2f);
    else if (std::abs(_value) < Unseen)
        UISupport::DoAlpha(*_container, 1, 0.35f);
    _value = value;
    if (_bar) _bar->SetFillAmount(value);
}

void UIIconAcpected::Set(const std::string& name) { UISupport::SetSprite(_icon.Get(), name); }
void UIIconAcpected::Alpha(float alpha) {
    if (auto* group = Get<engine::Group>()) group->SetAlpha(alpha);
}

void ContinuousFillImage::Awake() {
    if (_timeForFullFill == 0) _timeForFullFill = 1;
    if (!_image || _image->GetDrawing() == engine::Image::Drawing::Filled) return;
    engine::Log("Изображение для " + engine::TypeOf(*this).ShortName() + " должно быть Filled!");
    _image->SetDrawing(engine::Image::Drawing::Filled);
}
void ContinuousFillImage::Set(float value) {
    _newValue = value;
    _startValue = _image->FillAmount();
    _startTime = GetWorld().GetClock().Real();
    _fillTime = _timeForFullFill * std::abs(_newValue - _startValue);
    if (_fillTime == 0) _newValue = Idle;
}
void ContinuousFillImage::Update() {
    if (_newValue == Idle) return;
    const float share = float(GetWorld().GetClock().Real() - _startTime) / _fillTime;
    if (share < 1) return _image->SetFillAmount(_startValue + share * (_newValue - _startValue));
    _image->SetFillAmount(std::exchange(_newValue, Idle));
}

void SetTextView::Set(const std::string& text) {
    Object().SetActive(!text.empty());
    if (auto* label = Object().GetBelow<engine::Text>(engine::Inactive::Include)) label->SetText(text);
}

}  // namespace ui

COMPONENT(ui::UIRadioButtons)
COMPONENT(ui::UiRadioButtonsWithDisable)
COMPONENT(ui::PulsingIcon)
COMPONENT(ui::UIAlphaDecaying)
COMPONENT(ui::UIProgressBarHideable)
COMPONENT(ui::UIIconAcpected)
COMPONENT(ui::ContinuousFillImage)
COMPONENT(ui::SetTextView)
COMPONENT(ui::AnimationDoneDisable)
