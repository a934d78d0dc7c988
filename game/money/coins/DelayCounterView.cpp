/*
 * Runs a displayed number from the old balance to the new one. Start picks the counter of the
 * wanted type, Refresh takes its pending change and sets the pace, and Update moves the number on
 * through AddCounter until the end is reached. Between runs Update compares the counter's new
 * value with the last one shown. The button adds a press that is passed on to the same counter.
 */
#include "game/money/coins/DelayCounterView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/sounds/InterfaceSounds.h"

#include <algorithm>
#include <cmath>

namespace money {

static constexpr float FramesASecond = 60;  // for which the speeds are meant

void DelayCounterView::Start() {
    const auto mine = std::ranges::find(_delayCounters, _myType, &IDelayCounter::Type);
    // Without a match the pointer stays null, and Refresh and Update then leave the text alone.
    if (mine != _delayCounters.end()) _delayCounter = *mine;
    Refresh();
}

void DelayCounterView::Update() {
    if (_isCountNow)  // also while a window lets the world rest
        AddCounter(GetWorld().GetClock().RealDelta() * FramesASecond);
    else if (_delayCounter && _delayCounter->GetNewValue() != _endValue)  // another counter may have shown the change
        Refresh();
}
void DelayCounterView::Refresh() {
    if (!_delayCounter) return;
    // Has to come before GetOldValue, which marks the change as shown and would turn this answer
    // to false.
    _isCountNow = _delayCounter->IsNeedCount();
    _value = _delayCounter->GetOldValue();
    _endValue = _delayCounter->GetNewValue();
    if (_isCountNow && _endValue > _value) GetWorld().Get<ui::InterfaceSounds>().Play("Coin");
    // The pace is a share of the way and carries its sign: at a start speed of 2, a change of 100
    // begins with 2 a frame, one of -50 with -1.
    _speed = _startSpeed * (_endValue - _value) * 0.01f;
    SetCounter(_value);
}
void DelayCounterView::AddCounter(float frames) {
    _value += _speed * frames;
    // The gain takes the sign of the speed, so a falling number falls faster and faster too.
    _speed += std::copysign(_relativeAcceleration * 0.01f * frames, _speed);
    // A step may go past the end, so which side counts as past depends on the direction, and the
    // value is then set to the end exactly.
    if (_speed < 0 ? _value <= _endValue : _value >= _endValue) {
        _value = _endValue;
        _isCountNow = false;
    }
    SetCounter(_value);
}
void DelayCounterView::SetCounter(float value) {
    _counter->SetText(engine::ToText(static_cast<std::int64_t>(std::nearbyint(value))));
}

void DelayCounterButton::OnPointerDown(engine::PointerEvent&) {
    const bool isBlocked = app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop);
    // Comes before the return below, so that a press while the shop is blocked still gets its
    // hint.
    if (auto* hint = Get<ui::HintStatusComponent>()) hint->SetUid(isBlocked ? "ShopProhibit" : "");
    if (isBlocked || !_delayCounter || app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) return;
    _afterClickAction();
    _delayCounter->Click();
}

}  // namespace money

COMPONENT(money::DelayCounterView)
COMPONENT(money::DelayCounterButton)
