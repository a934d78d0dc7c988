#pragma once
#include "game/ui/windows/Panels.h"

namespace app {
struct OnInterfaceInitialized;
}
namespace menus {
class RateUsController;
}
namespace ui {
class UISimpleButton;
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace offers {

class DailyRewardsState;

class DailyRewardIconView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _button)
    ui::UISimpleButton& Button() const { return *_button; }

private:
    engine::Ref<ui::UISimpleButton> _button;
};

struct DailyRewardIconManagerNeeds {
    using FromContainer = void;
    DailyRewardsState& _state;
    menus::RateUsController& _rateUs;
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
    app::OnInterfaceInitialized& _onInterfaceInitialized;
};

// The gift on the HUD, while one waits. The first time the player sees the HUD in peace, its window comes by itself.
class DailyRewardIconManager final : public engine::Extends<ui::PanelManager<DailyRewardIconView>>,
                                     DailyRewardIconManagerNeeds {
public:
    DailyRewardIconManager(DailyRewardIconView* view, DailyRewardIconManagerNeeds needs);
    std::string Uid() const override { return "DailyRewardIcon"; }
    void Listen() override;

private:
    bool CanShow() const;  // not before the player knows his way home
    void Refresh();
    bool _isOffered = false;  // the HUD also comes back after each window
};

}  // namespace offers
