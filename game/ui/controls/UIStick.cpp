#include "game/ui/controls/UIStick.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/framework/utilities/Objects.h"

namespace ui {
namespace {

constexpr float ParkedAlpha = 0.25f;
constexpr float DrawnAlpha = 0.001f;

}  // namespace

void UIStick::Awake() {
    if (_stick) _stick->SetLocalPosition({});
    if (_sprintIndicator && _sprintIndicator->GetRectangle())  // just outside the knob's reach
        _sprintIndicator->GetRectangle()->SetAnchoredPosition({0, 100 + (_radius - 100) * 0.5f});
}

void UIStick::Listen(AxisListener x, AxisListener y) {
    _axisX = std::move(x);
    _axisY = std::move(y);
    GoOn();
}
void UIStick::Unlisten() { _axisX = _axisY = {}; }

void UIStick::SetBlock(bool block) {
    StopMove();
    _isBlock = block;
    GoOn();
}

void UIStick::StopMove() {
    _drag = false;
    if (_stick) _stick->SetLocalPosition({});
    Notify({});
    HideTouchpad();
}

// A window, or a turn of the view, has held him up, and he hasn't let go.
void UIStick::GoOn() {
    if (!_finger || _drag || _isBlock) return;
    ShowTouch(_finger->PressPosition / ScaleFactor());
    _drag = true;
}

void UIStick::SetSprint(bool on) {
    framework::ObjectActivationHelpers::SetActive(_sprintIndicator.Get(), !on);
    framework::ObjectActivationHelpers::SetActive(_sprintIndicator2.Get(), on);
}

float UIStick::ScaleFactor() const { return GetWorld().Get<engine::Interface>().ScaleFactor(); }

void UIStick::OnBeginDrag(engine::PointerEvent& event) {
    const engine::Vector2 place = event.PressPosition / ScaleFactor();  // the knob follows from there
    const bool isForLook = place.x > GetWorld().Get<engine::Interface>().Size().x / 2;
    if (_finger || isForLook) return;
    _finger = &event;
    ShowTouch(place);
    _drag = true;
}

void UIStick::ShowTouch(engine::Vector2 place) {
    if (_stick) _stick->SetAnchoredPosition({});
    _parking = false;
    if (!_touchObject) return;
    _touchObject->GetRectangle()->SetAnchoredPosition(place);
    GetWorld().Get<engine::Tweens>().Fade(*_touchObject, 1, _timeStickAppear);
}

void UIStick::Update() {
    if (_drag && !_finger) StopMove();
    if (_drag) Follow();
    if (_parking) Parking();
}

void UIStick::Follow() {
    const engine::Vector2 way = (_finger->Position - _finger->PressPosition) / ScaleFactor();
    const engine::Vector2 knob = way.Length() < _radius ? way : way.Normalized() * _radius;
    if (_stick) _stick->SetAnchoredPosition(knob);
    Notify(knob / _radius);
}

void UIStick::Notify(engine::Vector2 move) {
    if (_isBlock) return;
    _axisX(move.x);
    _axisY(move.y);
}

void UIStick::HideTouchpad() {
    if (!_touchObject) return;
    GetWorld().Get<engine::Tweens>().Fade(*_touchObject, ParkedAlpha, _timeStickAppear);
    _parking = true;
}

void UIStick::Parking() {
    if (!_touchObject || !_pointForParking) return void(_parking = false);
    engine::Transform& base = _touchObject->GetTransform();
    const engine::Vector3 rest = _pointForParking->Position();
    base.SetPosition(engine::MoveTowards(base.Position(), rest, _speedParking * GetWorld().GetClock().Delta()));
    _parking = engine::Distance(base.Position(), rest) >= 1;
}

void OverStick::OnBeginDrag(engine::PointerEvent& event) {
    if (auto* stick = GetWorld().Find<UIStick>()) stick->OnBeginDrag(event);
}
// He walks: the button lets go, and isn't pressed if he lifts his thumb where it came down.
void OverStick::OnDrag(engine::PointerEvent& event) {
    constexpr float slip = 40;  // canvas units, more than a button allows
    const float scale = GetWorld().Get<engine::Interface>().ScaleFactor();
    if (event.Pressed && engine::Distance(event.Position, event.PressPosition) > slip * scale)
        engine::Pass<engine::IPointerUp>(event, *std::exchange(event.Pressed, {}));
}

void UIStickArea::Awake() {
    if (auto* background = Get<engine::Image>()) background->SetHitAlpha(DrawnAlpha);
}
void UITouchpadArea::Awake() {
    if (auto* background = Get<engine::Image>()) background->SetHitAlpha(DrawnAlpha);
}

}  // namespace ui

COMPONENT(ui::UIStick)
COMPONENT(ui::OverStick)
COMPONENT(ui::UIStickArea)
COMPONENT(ui::UITouchpadArea)
