#pragma once
// The lessons of the window "FPSTutor". What moves in them is told by animators.

#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <vector>

namespace ui {
class UISimpleButton;
class UISwitchButtonWithDisabledHint;
class UiRadioButtonsWithDisable;
}  // namespace ui

namespace chains {

ENUM(EFpsTutorialType, Movement, Look, NormalAttackMode, AutoAttackMode, PickAttackMode)

class AbstractFpsTutorial : public engine::Component {
public:
    FIELDS(_type, _nextButton)
    EFpsTutorialType GetTutorialType() const { return _type; }
    void Play(engine::Callback<> onClose);
    virtual void Unlisten();
    virtual void Refresh() {}

private:
    EFpsTutorialType _type{};
    engine::Ref<ui::UISimpleButton> _nextButton;
};

// Each way to fight is shown beside its button while it is chosen. Without a choice nobody gets further.
class FpsPickAttackModeTutorial final : public AbstractFpsTutorial {
public:
    FIELDS_AFTER(AbstractFpsTutorial, _modes, _next, _helpers)
    void Listen(engine::Callback<int> onClose);
    void Unlisten() override;
    void Refresh() override;

private:
    void OnMode(int mode);
    engine::Ref<ui::UiRadioButtonsWithDisable> _modes;
    engine::Ref<ui::UISwitchButtonWithDisabledHint> _next;
    std::vector<engine::Ref<engine::SceneObject>> _helpers;  // by mode
    engine::Callback<int> _onClose;
    int _currentMode = -1;
};

}  // namespace chains
