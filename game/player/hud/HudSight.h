#pragma once
#include "engine/container/Container.h"

namespace ui {
class Shading;
class UIHudInterface;
class WindowsController;
}  // namespace ui

namespace player {

// Whoever tells of something for a moment waits until it can be read.
class HudSight final : public engine::Implements<> {
public:
    HudSight(ui::WindowsController& windows, ui::UIHudInterface& hudInterface, const ui::Shading& shading)
        : _windows(windows), _hudInterface(hudInterface), _shading(shading) {}
    bool IsClear() const;  // no window lies over the HUD, no film hides it, and the picture doesn't go dark

private:
    ui::WindowsController& _windows;
    ui::UIHudInterface& _hudInterface;
    const ui::Shading& _shading;
};

}  // namespace player
