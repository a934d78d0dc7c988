#pragma once
// The views with one and with two buttons as a feature would use them: each button closes the window.

#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

namespace ui {

template <class View>
class KitPopup final : public engine::Extends<AbstractWindowManager, IPopUp> {
public:
    explicit KitPopup(View* view) : Extends(view), _view(view) {}
    void Listen() override {
        const engine::Callback<> back{this, [this] { CloseSelf(); }};
        if constexpr (requires { _view->Listen(back, back, back); })
            _view->Listen(back, back, back);
        else
            _view->Listen(back, back);
        if constexpr (requires { _view->SetCount(2, 5); }) _view->SetCount(2, 5);
    }

private:
    engine::Ref<View> _view;
};
using KitOneButton = KitPopup<UIPopupWindow1Button>;
using KitTwoButtons = KitPopup<UIPopupWindow2Buttons>;
using KitCounted = KitPopup<UIBackToRaftPopup>;

}  // namespace ui
