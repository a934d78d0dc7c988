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

// The HUD's button for daily gifts, there while one waits. When the HUD first appears, the window opens by itself.
class DailyRewardIconManager final : public engine::Extends<ui::PanelManager<DailyRewardIconView>>,
                                     DailyRewardIconManagerNeeds {
public:
    DailyRewardIconManager(DailyRewardIconView* view, DailyRewardIconManagerNeeds needs);
    std::string Uid() const override { return "DailyRewardIcon"; }
    void Listen() override;

private:
    bool CanShow() const;  // not before the player knows his way home
    void Refresh();
    void Offer();
    bool _isOffered = false;  // the window has opened by itself, and doesn't again when the HUD comes back
};

}  // namespace offers
