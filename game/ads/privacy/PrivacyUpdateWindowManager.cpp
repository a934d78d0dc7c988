#include "game/ads/privacy/PrivacyUpdateWindowManager.h"

#include "engine/container/Service.h"
#include "engine/device/Device.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/settings/Links.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <utility>

namespace ads {

void PrivacyUpdateWindow::Listen(engine::Callback<> onAccept, engine::Callback<> onMore) {
    _accept->Listen(std::move(onAccept));
    _more->Listen(std::move(onMore));
}
void PrivacyUpdateWindow::Unlisten() {
    _accept->Unlisten();
    _more->Unlisten();
}

void PrivacyUpdateWindow::ShowAddress(const std::string& url) { _address->SetText(url); }

PrivacyUpdateWindowManager::PrivacyUpdateWindowManager(PrivacyUpdateWindow* window,
                                                       PrivacyUpdateWindowManagerNeeds needs)
    : Extends(window), PrivacyUpdateWindowManagerNeeds(needs) {}

void PrivacyUpdateWindowManager::Listen() {
    _view->Listen({this, &PrivacyUpdateWindowManager::OnAccept}, {this, &PrivacyUpdateWindowManager::OnMore});
}

void PrivacyUpdateWindowManager::OnAccept() {
    _dataService.SetBool(IS_PRIVACY_SHOWN_KEY, true);
    CloseSelf();
    std::exchange(_callback, {})();
}

void PrivacyUpdateWindowManager::OnMore() {
    const std::string page = app::Links::Read(_resources).Privacy;
    _view->ShowAddress(page);
    _device.OpenAddress(page);
}

}  // namespace ads

COMPONENT(ads::PrivacyUpdateWindow)
SERVICE(ads::PrivacyUpdateWindowManager)
