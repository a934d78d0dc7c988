#pragma once
#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace engine {
class Clock;
}
namespace ui {
class WindowsController;
}

namespace menus {

class NoInternetView final : public ui::UIPopupWindow1Button {
public:
    FIELDS_AFTER(ui::UIPopupWindow1Button, _descriptions)
    void SelectDescription(int index);

private:
    std::vector<engine::Ref<engine::SceneObject>> _descriptions;
};

struct NoInternetManagerData {
    engine::Callback<> OnClose;
    int TextIndex = 0;  // of the view's descriptions
};

// Tells that there is no network, and goes by itself after a while. Nobody opens it yet.
class NoInternetManager : public engine::Extends<ui::WindowManager<NoInternetView>, ui::IPopUp,
                                                 ui::IOpen<NoInternetManagerData>, engine::ITickable> {
public:
    using Data = NoInternetManagerData;
    static constexpr double OPEN_TIME = 5;  // seconds

    NoInternetManager(NoInternetView* view, ui::WindowsController& windows, engine::Clock& clock)
        : Extends(view), _windows(windows), _clock(clock) {}
    void Open(Data data) override;
    void Listen() override;
    void Tick() override;

protected:
    void Close();
    virtual void CloseWindow();
    ui::WindowsController& _windows;

private:
    engine::Clock& _clock;
    Data _data;
    double _startOpenTime = 0;  // 0: it is closed
};

// The same before the menu.
class SplashNoInternetManager final : public engine::Extends<NoInternetManager> {
public:
    SplashNoInternetManager(NoInternetView* view, ui::WindowsController& windows, engine::Clock& clock)
        : Extends(view, windows, clock) {}

private:
    void CloseWindow() override;
};

}  // namespace menus
