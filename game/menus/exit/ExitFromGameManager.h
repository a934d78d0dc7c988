#pragma once
#include "game/ui/popups/PopupWindows.h"
#include "game/ui/windows/WindowManager.h"

namespace engine {
class App;
}
namespace player {
class PlayerManager;
}
namespace ui {
struct OnBack;
}

namespace menus {

class UIExitFromGameView final : public ui::UIPopupWindow2Buttons {
public:
    FIELDS_AFTER(ui::UIPopupWindow2Buttons)
    void Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk) override;
};

// Asks before the player leaves the game from the menu, where there is nothing to save.
class ExitFromGameManagerForMap : public engine::Extends<ui::WindowManager<UIExitFromGameView>, ui::IPopUp> {
public:
    ExitFromGameManagerForMap(UIExitFromGameView* view, ui::OnBack& onBack, engine::App& app)
        : Extends(view), _onBack(onBack), _app(app) {}
    void Listen() override;

protected:
    virtual void OnOk();

private:
    void OnClose();
    ui::OnBack& _onBack;
    engine::App& _app;
};

// The same on the raft.
class ExitFromGameManager final : public engine::Extends<ExitFromGameManagerForMap> {
public:
    ExitFromGameManager(UIExitFromGameView* view, ui::OnBack& onBack, engine::App& app,
                        player::PlayerManager& playerManager)
        : Extends(view, onBack, app), _playerManager(playerManager) {}

private:
    void OnOk() override;
    player::PlayerManager& _playerManager;
};

}  // namespace menus
