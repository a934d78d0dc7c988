#pragma once
// The round action buttons of the HUD, each class adding one concern: showing and hiding, the tool's look, and steering
// the view while a finger holds the button.

#include "engine/time/Tween.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace engine {
class Animator;
class Group;
class Material;
}  // namespace engine
namespace items {
class DurabilityDamageResolver;
}

namespace ui {

class UIAnimatorButton : public UISelectorButton {
public:
    FIELDS_AFTER(UISelectorButton)
    OPERATIONS(EndHide)
    virtual void Show(bool state, engine::Callback<> onEndHide);
    void EndHide();                                // the hide animation calls it
    void ChangeView(engine::Callback<> onChange);  // hides, changes, shows again

private:
    engine::Callback<> _onChange, _onEndHide;
};

// A ring of segments that runs to a new value.
class UIButtonSegmentedRadialIndicator final : public engine::Component {
public:
    FIELDS(_segment, _activeRoot, _inactiveRoot, _activeColor, _inactiveColor, _decayRate)
    void InitSegments(float segmentValue, float maxValue);
    void SetValue(float value);
    void SetSegments(float segments);
    void ChangeValue(float current, float max);

private:
    void Update() override;
    void Snap(float segments);
    engine::Ref<engine::Image> _segment;
    engine::Ref<engine::Transform> _activeRoot, _inactiveRoot;
    engine::Color _activeColor, _inactiveColor{1, 1, 1, 0.25f};
    float _decayRate = 4;  // segments a second
    std::vector<engine::Ref<engine::Image>> _segmentsActive, _segmentsInactive;
    int _segmentNum = 0;
    float _segmentValue = 0, _maxValue = 0, _currentValue = 0, _segmentMaxFill = 0, _currentSegments = 0,
          _targetSegments = 0;
    bool _down = false, _changing = false;
};

class UIControlButton : public UIAnimatorButton {
public:
    FIELDS_AFTER(UIAnimatorButton, _image, _animator, _background, _ammoBackground, _durabilityImage, _stamina,
                 _remainAmount, _brokenMaterial, _useColor, _standardColor)
    void Inject(items::DurabilityDamageResolver* resolver) { _durabilityDamageResolver = resolver; }
    void SetSprite(std::shared_ptr<engine::Sprite> sprite, bool use);
    void SetUse(bool use);
    void Blink(bool cond);
    void SetDurability(float durability);  // 0 to 1
    void SetRemainAmount(int value);
    void SetStamina(float segmentValue, float maxValue, float currentValue);
    void ChangeStamina(int current, int max);
    void ShowStamina(bool on);
    void SetAmmo(bool on);

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::SceneObject> _background, _ammoBackground;
    engine::Ref<engine::Image> _durabilityImage;
    engine::Ref<UIButtonSegmentedRadialIndicator> _stamina;
    engine::Ref<engine::Text> _remainAmount;
    std::shared_ptr<engine::Material> _brokenMaterial;
    engine::Color _useColor{128 / 255.f, 128 / 255.f, 128 / 255.f, 128 / 255.f},
        _standardColor{227 / 255.f, 227 / 255.f, 227 / 255.f, 1};
    items::DurabilityDamageResolver* _durabilityDamageResolver = nullptr;
};

// The look pad, as far as a button knows it: a drag that begins on the button turns the view.
struct ILookTouchpad {
    virtual ~ILookTouchpad() = default;
    virtual void SetCurrentEvent(engine::PointerEvent* event) = 0;
};

class UIControlButtonWithTouchPad final : public UIControlButton, public engine::IDragMove {
public:
    FIELDS_AFTER(UIControlButton, _uiLookTouchpad, _fadeTime)
    void Show(bool state, engine::Callback<> onEndHide) override;
    void OnDrag(engine::PointerEvent& event) override;

private:
    void Update() override;
    engine::Ref<engine::SceneObject> _uiLookTouchpad;
    float _fadeTime = 0.5f;
    engine::Tween _fade;
    bool _isShowing = false;
};

}  // namespace ui
