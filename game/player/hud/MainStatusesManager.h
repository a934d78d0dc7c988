#pragma once
#include "game/framework/routines/Stepables.h"
#include "game/ui/windows/Hud.h"

namespace actions {
enum class ScreenState;
}
namespace app {
struct ScreenStateChange;
}
namespace shop {
class MailManager;
class RedMarkerForShop;
class RubricsState;
}  // namespace shop
namespace ui {
class HintStatusManager;
}

namespace player {

class PlayerStatus;
class UIHudStatusBar;
struct IHealth;

struct MainStatusesManagerNeeds {
    using FromContainer = void;
    PlayerStatus& _statusPlayer;
    IHealth& _health;
    shop::RubricsState& _rubricsState;
    shop::MailManager& _mailManager;
    shop::RedMarkerForShop& _mailReminder;
    ui::HintStatusManager& _hints;
    app::ScreenStateChange& _screenStateChange;
};

// Keeps the HUD's bars and badges up to date.
class MainStatusesManager final
    : public engine::Extends<ui::PanelManager<UIHudStatusBar>, ui::IHud, framework::IStepable>,
      MainStatusesManagerNeeds {
public:
    MainStatusesManager(UIHudStatusBar* view, MainStatusesManagerNeeds needs);
    std::string Uid() const override { return "MainStatuses"; }
    void Listen() override;
    bool IsPaused() const override { return false; }
    void Step() override;

private:
    actions::ScreenState _screenState;
    int _refreshPause = 0;
};

}  // namespace player
