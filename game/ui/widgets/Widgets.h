#pragma once
// Small views that many features share.

#include "engine/time/Tween.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <string>
#include <vector>

namespace engine {
class Group;
}

namespace ui {

struct UIRadioButton {
    engine::Ref<UISimpleButton> Button;
    engine::Ref<engine::SceneObject> Enabled;   // marks the chosen one
    engine::Ref<engine::SceneObject> Disabled;  // marks the others, where there is such a mark
    FIELDS(Button, Enabled, Disabled)
    void SetActive(bool isActive);
};

class UIRadioButtons : public engine::Component {
public:
    FIELDS(_options)
    const std::vector<UIRadioButton>& Options() const { return _options; }
    void Listen(engine::Callback<int> onClick);
    void Unlisten();
    void Set(int index);  // as many as there are options: none
    void Clear();

private:
    void OnClick(int index);
    std::vector<UIRadioButton> _options;
    engine::Callback<int> _onClick;
};
class UiRadioButtonsWithDisable final : public UIRadioButtons {
public:
    FIELDS_AFTER(UIRadioButtons)
};

class PulsingIcon final : public engine::Component {
public:
    FIELDS(_sprite)
    void Pulse(float value) { Swell(1.2f, value); }
    void UnPulse(float value) { Swell(0.9f, value); }
    void Kill() { _tween.Kill(); }  // it ignores pulses until Reset
    void Reset() { _playing = false; }

private:
    void OnDestroy() override { Kill(); }
    void Swell(float scale, float value);
    engine::Ref<engine::Transform> _sprite;
    bool _playing = false;
    engine::Tween _tween;
};

// A picture that flashes by a given amount, and fades.
class UIAlphaDecaying final : public engine::Component {
public:
    bool IsVisible() const;
    void Act(float amount);

private:
    void Awake() override;
    void OnDestroy() override { _sequence.Kill(); }
    engine::Ref<engine::Group> _widget;
    engine::Tween _sequence;
};

class UIProgressBarHideable final : public engine::Component {
public:
    FIELDS(_container, _bar)
    void Set(float value);

private:
    void Start() override;
    engine::Ref<engine::Group> _container;
    engine::Ref<engine::Image> _bar;
    float _value = 0;
};

class UIIconAcpected final : public engine::Component {
public:
    FIELDS(_icon)
    void Set(const std::string& name);
    void Alpha(float alpha);

private:
    engine::Ref<engine::Image> _icon;
};

// A bar that runs smoothly to a new fill, in real time.
class ContinuousFillImage final : public engine::Component {
public:
    FIELDS(_timeForFullFill, _image)
    void Set(float value);

private:
    void Awake() override;
    void Update() override;
    static constexpr float Idle = -1;
    float _timeForFullFill = 2;
    engine::Ref<engine::Image> _image;
    float _newValue = Idle, _startValue = 0, _fillTime = 0;
    double _startTime = 0;
};

class SetTextView final : public engine::Component {
public:
    void Set(const std::string& text);  // hidden when it is empty
};

class AnimationDoneDisable final : public engine::Component {
public:
    OPERATIONS(OnAnimationDone)
    void OnAnimationDone() { Object().SetActive(false); }
};

}  // namespace ui
