#include "engine/container/Service.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

class AdvancedShopMailPanelManager;

// What the shop's buttons beside the bars open. There is no shop yet, only its mail.
class BankButtonsListener final : public engine::Implements<> {
public:
    BankButtonsListener(player::UIHudStatusBar* statusBar, ui::WindowsController& windows) : _windows(windows) {
        if (statusBar) statusBar->OnBank({}, {this, &BankButtonsListener::OnMail});
    }

private:
    void OnMail() { _windows.Window<AdvancedShopMailPanelManager>().Fire(); }
    ui::WindowsController& _windows;
};

}  // namespace shop

STAND_IN(shop::BankButtonsListener)
