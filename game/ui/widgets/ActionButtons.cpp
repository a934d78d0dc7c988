#include "game/ui/widgets/ActionButtons.h"

#include "engine/audio/AudioClip.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/app/settings/Links.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/utilities/Objects.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/world/music/AudioPlayer.h"

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;

void OpenLink(const engine::Component& button, std::string app::Links::*page) {
    button.GetWorld().Get<InterfaceSounds>().Play("Click");
    auto* container = button.GetWorld().GetContainer();
    auto* device = container ? container->TryResolve<engine::Device>() : nullptr;
    if (device) device->OpenAddress(app::Links::Read(button.GetWorld().Get<engine::Resources>()).*page);
}

}  // namespace

void UIButton::OnPointerUp(engine::PointerEvent&) {
    _press(false, nullptr);
    if (_isMarker) return;
    DoScale(1);
    if (!_isInteractableComponent) Click();
}

void UIButtonForMainScreenPanel::Listen(engine::Callback<> click) {
    UISimpleButton::Listen(std::move(click));
    _pressScale = _scale;
    _pressTime = _time;
}

void UIPressAndHoldButton::ListenOnHold(engine::Callback<> onHold, float period) {
    _onHold = std::move(onHold);
    _period = period;
}
void UIPressAndHoldButton::OnPointerDown(engine::PointerEvent& event) {
    _oneTimeMakeAction = false;
    _pressed = true;
    _nextTime = GetWorld().GetClock().Game() + _startHoldTime;
    UISimpleButton::OnPointerDown(event);
}
void UIPressAndHoldButton::OnPointerUp(engine::PointerEvent& event) {
    _pressed = false;
    if (!_oneTimeMakeAction) return UISimpleButton::OnPointerUp(event);
    if (!_transformDisabled) DoScale(1);
}
void UIPressAndHoldButton::Update() {
    const double now = GetWorld().GetClock().Game();
    if (!_pressed || now < _nextTime) return;
    _nextTime = now + _period;
    _oneTimeMakeAction = true;
    _onHold();
}

void ButtonWithWaitTimer::Click() {
    if (!_enabled) return;
    SetTimer();
    UISimpleButton::Click();
}
void ButtonWithWaitTimer::SetTimer() {
    _enabled = false;
    _timerCounter = GetWorld().GetClock().Real() + _timer;
    Show();
}
void ButtonWithWaitTimer::Show() {
    Activation::SetActive(_enabledState.Get(), _enabled);
    Activation::SetActive(_disabledState.Get(), !_enabled);
}
void ButtonWithWaitTimer::Update() {
    constexpr int UpdateDelay = 30;  // frames
    if (_enabled || ++_pauseUpdate < UpdateDelay) return;
    _pauseUpdate = 0;
    const int remaining = engine::ToInt(_timerCounter - GetWorld().GetClock().Real());
    if (remaining >= 1) {
        if (_timerText) _timerText->SetText(engine::ToText(remaining));
        return;
    }
    _enabled = true;
    Show();
}

void EULAButton::Click() { OpenLink(*this, &app::Links::TermsOfUse); }
void PrivacyButton::Click() { OpenLink(*this, &app::Links::Privacy); }

void StatisticsButton::Click() {
    UISimpleButton::Click();
    if (_statisticsAdd)
        _statisticsAdd->Fire(_sendKey, 1);
    else
        engine::Log("Statistics Add in " + Object().Name() + " is null");
}

void UISurfaceButton::Move(engine::Vector3 point) {
    GetTransform().SetPosition({point.x, GetTransform().Position().y, point.z});
}
void UISurfaceButton::Show(bool on) { Object().SetActive(on); }

void UIAudioButton::Listen(engine::Callback<> click, UISimpleButton::Press press) {
    _callback = std::move(click);
    _press = std::move(press);
}
void UIAudioButton::Unlisten() {
    _callback = {};
    _press = {};
}
void UIAudioButton::OnPointerUp(engine::PointerEvent&) {
    if (_onClickSound && _audioPlayer) _audioPlayer->Play(_onClickSound);
    _callback();
    _press(false, nullptr);
}

void UITabSwitch::OnPointerUp(engine::PointerEvent&) {
    GetWorld().Get<InterfaceSounds>().Play("Click");
    _onClick(_uid);
}
void UITabSwitch::Show(bool chosen) {
    if (_name) _name->SetColor(chosen ? _highlight : _ordinary);
    Activation::SetActive(_mark.Get(), chosen);
}

void UITabSwitchGroup::Awake() {
    if (_switches.empty())
        for (auto* each : Object().GetAllBelow<UITabSwitch>(engine::Inactive::Include)) _switches.emplace_back(each);
}

void UITabSwitchGroup::Listen(const engine::Callback<const std::string&>& onClick) {
    for (auto& each : _switches) each->Listen(onClick);
}
void UITabSwitchGroup::Unlisten() {
    for (auto& each : _switches) each->Unlisten();
}
void UITabSwitchGroup::SetSwitch(const std::string& type) {
    for (auto& each : _switches) each->CheckSwitch(type);
}

}  // namespace ui

COMPONENT(ui::UIButton)
COMPONENT(ui::UIButtonForMainScreenPanel)
COMPONENT(ui::UIPressAndHoldButton)
COMPONENT(ui::ButtonWithWaitTimer)
COMPONENT(ui::EULAButton)
COMPONENT(ui::PrivacyButton)
COMPONENT(ui::StatisticsButton)
COMPONENT(ui::UISurfaceButton)
COMPONENT(ui::UIAudioButton)
COMPONENT(ui::UIWorldButton)
COMPONENT(ui::UITabSwitch)
COMPONENT(ui::UITabSwitchGroup)
