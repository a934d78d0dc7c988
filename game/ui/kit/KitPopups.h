#pragma once
// The views with one and with two buttons as a feature would use them: each button closes the window.

#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {

template <class View>
class KitPopup final : public engine::Extends<AbstractWindowManager, IPopUp> {
public:
    KitPopup(View* view, OnBack& onBack) : Extends(view), _view(view), _onBack(onBack) {}
    void Listen() override {
        const engine::Callback<> back{this, [this] { _onBack.Fire(); }};
        if constexpr (requires { _view->Listen(back, back, back); })
            _view->Listen(back, back, back);
        else
            _view->Listen(back, back);
        if constexpr (requires { _view->SetCount(2, 5); }) _view->SetCount(2, 5);
    }

private:
    engine::Ref<View> _view;
    OnBack& _onBack;
};
using KitOneButton = KitPopup<UIPopupWindow1Button>;
using KitTwoButtons = KitPopup<UIPopupWindow2Buttons>;
using KitCounted = KitPopup<UIBackToRaftPopup>;

}  // namespace ui
