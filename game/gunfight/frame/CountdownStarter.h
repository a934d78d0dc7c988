#pragma once
#include "engine/container/Container.h"

namespace ui {
class WindowsController;
struct Pause;
}  // namespace ui

namespace gunfight {

// A level begins with three seconds to look around.
class CountdownStarter final : public engine::Implements<engine::IInitializable> {
public:
    CountdownStarter(ui::WindowsController& windows, ui::Pause& pause) : _windows(windows), _pause(pause) {}
    void Initialize() override;

private:
    ui::WindowsController& _windows;
    ui::Pause& _pause;
};

}  // namespace gunfight
