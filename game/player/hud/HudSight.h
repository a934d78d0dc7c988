#pragma once
#include "engine/container/Container.h"

namespace ui {
class UIHudInterface;
class WindowsController;
}  // namespace ui

namespace player {

// Whoever tells of something for a moment waits until it can be read.
class HudSight final : public engine::Implements<> {
public:
    HudSight(ui::WindowsController& windows, ui::UIHudInterface& hudInterface)
        : _windows(windows), _hudInterface(hudInterface) {}
    bool IsClear() const;  // no window lies over the HUD, and no film hides it

private:
    ui::WindowsController& _windows;
    ui::UIHudInterface& _hudInterface;
};

}  // namespace player
