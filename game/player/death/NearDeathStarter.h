#pragma once
#include "engine/container/Container.h"

namespace app {
class AbTestManager;
}
namespace ui {
class WindowsController;
}

namespace player {

// When the player's health is gone, he may be offered to live on.
class NearDeathStarter final : public engine::Implements<> {
public:
    NearDeathStarter(ui::WindowsController& windows, app::AbTestManager& abTest) : _windows(windows), _abTest(abTest) {}
    void CheckUpHealth(const engine::Callback<bool>& answer);  // at once, or when the player has chosen

private:
    ui::WindowsController& _windows;
    app::AbTestManager& _abTest;
};

}  // namespace player
