#pragma once
#include "engine/container/Requests.h"
#include "game/items/backpack/UIBackpackView.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace app {
struct ScreenStateChange;
struct StatisticsInc;
}  // namespace app
namespace player {
class HudPanelView;
class SplashPanelManager;
}  // namespace player
namespace quests {
class CheckAndAddFreeResources;
}
namespace stations {
class AvailableInventory;
}
namespace ui {
struct IPanel;
struct OnBackWindow;
}  // namespace ui

namespace items {

struct PanelPairWindowNeeds {
    using FromContainer = void;
    stations::AvailableInventory& _availableInventory;
    quests::CheckAndAddFreeResources& _checkAndAddFreeResources;
    ui::OnBackWindow& _onBackWindow;
    app::ScreenStateChange& _stateChange;
    app::StatisticsInc& _statisticsInc;
    engine::Lazy<player::SplashPanelManager> _splash;  // messages about what came in show here, too
    engine::Lazy<player::HudPanelView> _hud;
};

// The player's things on the left, on the right the panel by whose name the window was opened. Both are there exactly
// while the window shows, however it ends.
class PanelPairWindow
    : public engine::Extends<ui::WindowManager<UIBackpackView>, ui::IRootWindow, ui::IOpen<std::string>>,
      protected PanelPairWindowNeeds {
public:
    void Open(std::string panel) override;
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;
    void Listen() override;
    void Unlisten() override;

protected:
    PanelPairWindow(UIBackpackView* view, PanelPairWindowNeeds needs, const char* statistic)
        : Extends(view), PanelPairWindowNeeds(needs), _statistic(statistic) {}
    virtual ui::IPanel& Main() = 0;
    virtual ui::IPanel* Find(const std::string& panel) = 0;
    virtual void OnShown(const std::string& /*panel*/) {}   // an empty name: hidden
    virtual void OnClosed(const std::string& /*panel*/) {}  // by the player

private:
    void OnClose();
    const char* const _statistic;
    std::string _panel;
    ui::IPanel* _active = nullptr;
    bool _isListen = false;
};

}  // namespace items
