#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

namespace engine {

class Button final : public Component, public IPointerClick {
public:
    Signal<> Clicked;
    void OnPointerClick(PointerEvent&) override { Clicked.Fire(); }
};

class Toggle final : public Component, public IPointerClick {
public:
    bool On() const { return _on; }
    void SetOn(bool on);
    void SetOnlyShows(bool only) { _onlyShows = only; }  // players can't change it
    Signal<bool> Changed;  // once for each real change, by hand or by code; not for one made in its own listener
    void OnPointerClick(PointerEvent&) override { SetOn(!_on); }
    bool TakesTouches() const override { return !_onlyShows; }
    void Describe(Fields& fields);  // "On", "OnlyShows", "Mark": an object that is active while it is on

private:
    void Awake() override { Show(); }
    void Show();
    Ref<SceneObject> _mark;
    bool _on = false, _onlyShows = false, _telling = false;
};

}  // namespace engine
