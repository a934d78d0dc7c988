#pragma once
// Buttons with two or more looks.

#include "engine/gui/Graphic.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Image;
class Text;
struct Sprite;
}  // namespace engine

namespace ui {

class HintStatusComponent;

class UICheckButton final : public UISimpleButton {
public:
    UICheckButton() { _pressScale = 1; }
    FIELDS_AFTER(UISimpleButton, _checkImage)
    void SetCheckImage(bool isShow);

private:
    engine::Ref<engine::SceneObject> _checkImage;
};

class UISelectorButton : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _selecter)
    void ShowSelect(bool show);
    void Click() override;

protected:
    engine::Ref<engine::SceneObject> _selecter;
};

// A button that can be off: then it has another look and ignores clicks.
class UISimpleTogglableButton : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _background, _text, _defaultActiveSprite, _inactiveSprite, _activeTextColor,
                 _inactiveTextColor)
    virtual void Toggle(bool on);
    void SetActiveSprite(const std::string& name);  // an empty name: the usual one

protected:
    engine::Ref<engine::Image> _background;
    engine::Ref<engine::Text> _text;
    std::shared_ptr<engine::Sprite> _defaultActiveSprite, _inactiveSprite, _activeSprite;
    engine::Color _activeTextColor, _inactiveTextColor;
};

class UISwitchButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _enabled, _disabled)
    void Set(bool enable);

private:
    engine::Ref<engine::SceneObject> _enabled, _disabled;
};

class UISwitchButton2 : public UISimpleButton {  // without blocking
public:
    FIELDS_AFTER(UISimpleButton, _enabled, _disabled)
    virtual void Set(bool enable);

protected:
    engine::Ref<engine::SceneObject> _enabled, _disabled;
};

class UISwitchButton3 final : public UISwitchButton2 {
public:
    FIELDS_AFTER(UISwitchButton2, _graphicsForDisable)
    void Set(bool enable) override;

private:
    std::vector<engine::Ref<engine::Graphic>> _graphicsForDisable;
};

// A button that can be disabled: a tap then tells why.
class UISwitchButtonWithDisabledHint final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _enabled, _disabled)
    void Set(bool enable);
    void Click() override;

private:
    engine::Ref<engine::SceneObject> _enabled;
    engine::Ref<HintStatusComponent> _disabled;
    bool _isDisabled = false;
};

class UIRightPanelTabButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, _btnUid, _background, _icon, _activeColor, _inactiveColor, _alphaChange)
    const std::string& Uid() const { return _btnUid; }
    void Set(bool enable);
    void TrySet(bool enable);  // only while its background is there
    void Enable(bool on);

private:
    std::string _btnUid;
    engine::Ref<engine::Image> _background, _icon;
    engine::Color _activeColor, _inactiveColor, _alphaChange{0, 0, 0, 0.5f};
    bool _enabled = false;
};

class UISimpleInteractableButton final : public UISimpleButton {
public:
    FIELDS_AFTER(UISimpleButton, mActiveSprite, mDeactiveSprite)
    void SetSpriteActive();
    void SetSpriteDeactive();

private:
    std::shared_ptr<engine::Sprite> mActiveSprite, mDeactiveSprite;
};

}  // namespace ui
