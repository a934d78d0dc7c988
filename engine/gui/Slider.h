#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

namespace engine {

class Rectangle;

// A value between Least and Most, dragged by a handle or only shown as a bar.
class Slider final : public Component, public IPointerDown, public IDragMove {
public:
    float Value() const { return _value; }
    void SetValue(float value);
    float Share() const;  // 0 to 1 of the way
    float Least() const { return _least; }
    float Most() const { return _most; }
    void SetRange(float least, float most);
    Signal<float> Changed;  // once for each real change, by hand or by code; not for one made in its own listener

    void OnPointerDown(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    // "Value", "Least", "Most", "Whole", "Upwards", "OnlyShows"; "Bar" and "Handle" are moved, between their parents'
    // ends.
    void Describe(Fields& fields);

private:
    void Awake() override;
    void Show();
    float _value = 0, _least = 0, _most = 1;
    bool _whole = false, _upwards = false, _onlyShows = false, _telling = false;
    Ref<Rectangle> _bar, _handle;
};

// Value 0 is left or bottom, 1 right or top; its handle is as long as the visible share.
class ScrollBar final : public Component, public IPointerDown, public IDragMove {
public:
    float Value() const { return _value; }
    void SetValue(float value);
    float HandleShare() const { return _share; }
    void SetHandleShare(float share);
    Signal<float> Changed;

    void OnPointerDown(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void Describe(Fields& fields);  // "Upwards", "Handle"

private:
    void Awake() override;
    void Show();
    float _value = 0, _share = 1;
    bool _upwards = true, _telling = false;
    Vector2 _grip;
    Ref<Rectangle> _handle;
};

}  // namespace engine
