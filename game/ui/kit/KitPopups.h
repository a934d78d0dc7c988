#pragma once
// The views with one and two buttons as a feature would use them: each button closes the window.

#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

namespace ui {

struct OnBack;

class KitOneButton final : public engine::Extends<AbstractWindowManager, IPopUp> {
public:
    KitOneButton(UIPopupWindow1Button* view, OnBack& onBack) : Extends(view), _view(view), _onBack(onBack) {}
    void Listen() override;

private:
    engine::Ref<UIPopupWindow1Button> _view;
    OnBack& _onBack;
};

class KitTwoButtons final : public engine::Extends<AbstractWindowManager, IPopUp> {
public:
    KitTwoButtons(UIPopupWindow2Buttons* view, OnBack& onBack) : Extends(view), _view(view), _onBack(onBack) {}
    void Listen() override;

private:
    engine::Ref<UIPopupWindow2Buttons> _view;
    OnBack& _onBack;
};

class KitCounted final : public engine::Extends<AbstractWindowManager, IPopUp> {
public:
    KitCounted(UIBackToRaftPopup* view, OnBack& onBack) : Extends(view), _view(view), _onBack(onBack) {}
    void Listen() override;

private:
    engine::Ref<UIBackToRaftPopup> _view;
    OnBack& _onBack;
};

}  // namespace ui
