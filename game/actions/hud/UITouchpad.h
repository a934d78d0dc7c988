#pragma once
#include "game/framework/controls/JoysPlayer.h"
#include "game/ui/widgets/HudButtons.h"

namespace actions {

// Where a finger turns the view: it tells how far the finger moved in each frame. One on an action button does so, too.
class UITouchpad final : public engine::Component,
                         public framework::IJoypad,
                         public ui::ILookTouchpad,
                         public engine::IDragMove,
                         public engine::IDragAtOnce {
public:
    void Listen(AxisListener x, AxisListener y) override;
    void Unlisten() override;
    bool IsBlocked() const { return _isBlock; }
    void SetBlock(bool block);
    void StopMove();

    void OnActivityPresed(engine::PointerEvent* event);  // with the finger that presses a button, then with none
    void SetCurrentEvent(engine::PointerEvent* event) override { _eventData = event; }
    void OnDrag(engine::PointerEvent& event) override { SetCurrentEvent(&event); }

    FIELDS(_sens)

private:
    void Update() override;
    void OnFocus(bool focused) override;
    void Notify(engine::Vector2 move);

    float _sens = 0.03f;
    AxisListener _axisX, _axisY;
    engine::Ref<engine::PointerEvent> _eventData;  // reads none once the finger is lifted
    bool _isBlock = false;
};

}  // namespace actions
