#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct OpenWindow;
}

namespace player {

class UIHudStatusBar;

// Decides which of the buttons for shop, purse and mail stand beside the bars.
class StatusManager final : public engine::Implements<> {
public:
    StatusManager(UIHudStatusBar& view, app::OpenWindow& openWindow);
    void ShowButtons(const std::string& window, bool isOpen);

private:
    UIHudStatusBar& _view;
};

}  // namespace player
