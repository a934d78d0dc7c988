#include "game/actions/hud/UITouchpad.h"

#include "engine/gui/Interface.h"
#include "engine/scene/ComponentType.h"

namespace actions {

void UITouchpad::Listen(AxisListener x, AxisListener y) {
    _axisX = std::move(x);
    _axisY = std::move(y);
}
void UITouchpad::Unlisten() { _axisX = _axisY = {}; }

void UITouchpad::SetBlock(bool block) {
    StopMove();
    _isBlock = block;
}
void UITouchpad::StopMove() {
    _eventData = nullptr;
    Notify({});
}
void UITouchpad::OnFocus(bool focused) {
    if (!focused) StopMove();
}

void UITouchpad::OnActivityPresed(engine::PointerEvent* event) {
    // Who turns the view right now goes on.
    if (!_eventData || _eventData->Delta == engine::Vector2{}) SetCurrentEvent(event);
}

void UITouchpad::Update() {
    const float scale = GetWorld().Get<engine::Interface>().ScaleFactor();  // however sharp the picture is
    Notify(_eventData ? _eventData->Delta / scale : engine::Vector2{});
}
void UITouchpad::Notify(engine::Vector2 move) {
    if (_isBlock) return;
    _axisX(_sens * move.x);
    _axisY(_sens * move.y);
}

}  // namespace actions

COMPONENT(actions::UITouchpad)
