#pragma once
#include "game/menus/settings/PauseManager.h"

namespace ui {
struct Pause;
}

namespace gunfight {

// The settings, opened in a level. Here the way to the menu costs what the tale has brought so far.
class GunFightPauseManager final : public engine::Extends<menus::PauseManager> {
public:
    GunFightPauseManager(menus::UIPauseView* view, ui::Pause& pause, menus::PauseManagerNeeds needs)
        : Extends(view, needs), _pause(pause) {}
    void Show() override;

private:
    menus::SettingsActions Actions() override;
    ui::Pause& _pause;
};

}  // namespace gunfight
