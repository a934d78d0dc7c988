#include "engine/container/Service.h"
#include "game/framework/observables/Observable.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "game/shop/bank/BankDoor.h"
#include "game/shop/rubrics/ShopTypes.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

class AdvancedShopMailPanelManager;

// What the purse and the letter beside the bars open, while the player's hands are free.
class BankButtonsListener final : public engine::Implements<> {
public:
    BankButtonsListener(player::UIHudStatusBar* statusBar, BankDoor& bank, ui::WindowsController& windows,
                        framework::ObserverManager& observers)
        : _bank(bank), _windows(windows), _isUseActivity(observers.GetObserver<bool>("UseActivity")) {
        if (statusBar) statusBar->OnBank({this, &BankButtonsListener::OnBank}, {this, &BankButtonsListener::OnMail});
    }

private:
    void OnBank() {
        if (!_isUseActivity->Value()) _bank.Open(Constants::RUBRIC_BEST);
    }
    void OnMail() {
        if (!_isUseActivity->Value()) _windows.Window<AdvancedShopMailPanelManager>().Fire();
    }
    BankDoor& _bank;
    ui::WindowsController& _windows;
    const std::shared_ptr<framework::IObserverLite<bool>> _isUseActivity;
};

}  // namespace shop

SERVICE(shop::BankButtonsListener)
