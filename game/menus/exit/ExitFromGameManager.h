#pragma once
#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
class PlayerManager;
}
namespace engine {
class App;
}
namespace ui {
class WindowsController;
}

namespace menus {

class UIExitFromGameView final : public ui::UIPopupWindow2Buttons {
public:
    FIELDS_AFTER(ui::UIPopupWindow2Buttons, _settings)
    void Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk) override;
    void ListenSettings(engine::Callback<> onSettings);

private:
    engine::Ref<ui::UISimpleButton> _settings;  // null where it would lead nowhere
};

// Asks before the player leaves the game from the menu, where there is nothing to save.
class ExitFromGameManagerForMap : public engine::Extends<ui::WindowManager<UIExitFromGameView>, ui::IPopUp> {
public:
    ExitFromGameManagerForMap(UIExitFromGameView* view, engine::App& app) : Extends(view), _app(app) {}
    void Listen() override;

protected:
    virtual void OnOk();

    void OnClose();

private:
    engine::App& _app;
};

// The same on the raft. A button leads to the settings, which some players look for under Escape.
class ExitFromGameManager final : public engine::Extends<ExitFromGameManagerForMap> {
public:
    ExitFromGameManager(UIExitFromGameView* view, engine::App& app, app::PlayerManager& playerManager,
                        ui::WindowsController& windows)
        : Extends(view, app), _playerManager(playerManager), _windows(windows) {}
    void Listen() override;

private:
    void OnOk() override;
    app::PlayerManager& _playerManager;
    ui::WindowsController& _windows;
};

}  // namespace menus
