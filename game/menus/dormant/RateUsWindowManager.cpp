#include "game/menus/dormant/RateUsWindowManager.h"

#include "engine/container/Service.h"
#include "engine/device/Device.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/settings/Links.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace menus {

class SendMailManager;

void RateUsWindowView::Listen(engine::Callback<> onClose, engine::Callback<> onRate, engine::Callback<> onSendMail) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    for (const auto& [button, action] : {std::pair(&_rate, &onRate), {&_sendMail, &onSendMail}}) {
        (*button)->Object().SetActive(bool(*action));
        (*button)->Listen(*action);
    }
}
void RateUsWindowView::Unlisten() {
    for (auto* button : {&_close, &_rate, &_sendMail}) (*button)->Unlisten();
}

void RateUsWindowManager::Open(engine::Callback<> onRate) {
    _onRate = std::move(onRate);
    _analytics.Event("game.rate.us", "impression");
}
void RateUsWindowManager::Listen() {
    const app::Links pages = app::Links::Read(_resources);
    auto when = [this](const std::string& address, void (RateUsWindowManager::*action)()) {
        return address.empty() ? engine::Callback<>() : engine::Callback<>(this, action);
    };
    _view->Listen({this, [this] { CloseSelf(); }}, when(pages.Store, &RateUsWindowManager::OnRate),
                  when(pages.Feedback, &RateUsWindowManager::OnSendMail));
}
void RateUsWindowManager::OnRate() {
    _device.OpenAddress(app::Links::Read(_resources).Store);
    _analytics.Event("game.rate.us", "click");
    _onRate();
    CloseSelf();
}
void RateUsWindowManager::OnSendMail() {
    CloseSelf();
    _onRate();
    _windows.Window<SendMailManager>().Fire();
}

}  // namespace menus

COMPONENT(menus::RateUsWindowView)
SERVICE(menus::RateUsWindowManager)
TRAIT(menus::RateUsWindowManager, ui::RequiredPauseSettings())
