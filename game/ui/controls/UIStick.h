#pragma once
#include "game/framework/controls/JoysPlayer.h"
#include "game/ui/widgets/UIClickHandler.h"

namespace engine {
class Group;
class Rectangle;
}  // namespace engine

namespace ui {

// The stick on the screen's left half. Its base appears under the finger, its knob follows, and both axes get the
// knob's offset in every frame of a drag. Let go, it glides back to its rest point.
class UIStick final : public UIClickHandler,
                      public framework::IJoypad,
                      public engine::IDragBegin,
                      public engine::IDragAtOnce {
public:
    void Listen(AxisListener x, AxisListener y) override;
    void Unlisten() override;

    float Radius() const { return _radius; }
    bool IsBlocked() const { return _isBlock; }
    void SetBlock(bool block);  // a blocked stick tells nothing
    void StopMove();
    void SetSprint(bool on);

    void OnBeginDrag(engine::PointerEvent& event) override;

    FIELDS_AFTER(UIClickHandler, _radius, _touchObject, _timeStickAppear, _speedParking, _pointForParking, _stick,
                 _sprintIndicator, _sprintIndicator2)

private:
    void Awake() override;
    void Update() override;
    void ShowTouch(engine::Vector2 place);
    void HideTouchpad();
    void GoOn();
    void Follow();
    void Parking();
    void Notify(engine::Vector2 move);
    float ScaleFactor() const;

    float _radius = 80;  // how far the knob leaves the middle, in canvas units
    engine::Ref<engine::Group> _touchObject;
    float _timeStickAppear = 0.35f;
    float _speedParking = 5;  // canvas units a second
    engine::Ref<engine::Transform> _pointForParking;
    engine::Ref<engine::Rectangle> _stick;
    engine::Ref<engine::SceneObject> _sprintIndicator, _sprintIndicator2;
    AxisListener _axisX, _axisY;
    engine::Ref<engine::PointerEvent> _finger;  // the finger that holds the stick; others are ignored
    bool _drag = false, _isBlock = false, _parking = false;
};

// On a button over the stick's half: a thumb that comes down there and pushes walks all the same.
class OverStick final : public engine::Component, public engine::IDragBegin, public engine::IDragMove {
public:
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
};

// Areas of the HUD that react to a finger only where their pictures are drawn.
class UIStickArea final : public engine::Component {
private:
    void Awake() override;
};
class UITouchpadArea final : public engine::Component {
private:
    void Awake() override;
};

}  // namespace ui
