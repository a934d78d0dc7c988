#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

namespace engine {

class Rectangle;

// A value between Least and Most, drawn by a finger or only shown as a bar.
class Slider final : public Component, public IPointerDown, public IDragAtOnce, public IDragMove {
public:
    float Value() const { return _value; }
    void SetValue(float value);
    float Share() const { return _most > _least ? (_value - _least) / (_most - _least) : 0; }
    float Least() const { return _least; }
    float Most() const { return _most; }
    void SetRange(float least, float most);
    Signal<float> Changed;  // once for each real change, by hand or by code; not for one made in its own listener

    void OnPointerDown(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    bool TakesTouches() const override { return !_onlyShows; }
    // "Value", "Least", "Most", "Whole": only whole numbers, "Upwards", "OnlyShows". "Bar" is stretched to the value
    // within its parent and "Handle" moved there; each may be missing.
    void Describe(Fields& fields);

private:
    void Awake() override { Show(); }
    float PlaceOf(const PointerEvent& event) const;  // 0 to 1 along the slider
    void Show();
    float _value = 0, _least = 0, _most = 1, _grip = 0;
    bool _whole = false, _upwards = false, _onlyShows = false, _telling = false;
    Ref<Rectangle> _bar, _handle;
};

// Tells which part of a content shows. 0 is left or bottom, 1 right or top; the handle is as long as the share that
// shows.
class ScrollBar final : public Component, public IPointerDown, public IDragAtOnce, public IDragMove {
public:
    float Value() const { return _value; }
    void SetValue(float value);
    void SetShownShare(float share);
    Signal<float> Changed;

    void OnPointerDown(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void Describe(Fields& fields);  // "Sideways", "Handle"

private:
    void Awake() override { Show(); }
    float PlaceOf(const PointerEvent& event) const;  // 0 to 1 along the bar
    void Show();
    float _value = 0, _shown = 1, _grip = 0;
    bool _sideways = false, _telling = false;
    Ref<Rectangle> _handle;
};

}  // namespace engine
