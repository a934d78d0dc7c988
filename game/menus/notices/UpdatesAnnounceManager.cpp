#include "game/menus/notices/UpdatesAnnounceManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/settings/SocialButtonSettings.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/objects/TimeManager.h"

namespace menus {

void UIUpdatesAnnounceView::Listen(engine::Callback<> onClose, engine::Callback<> onMore) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    _more->Object().SetActive(bool(onMore));
    _more->Listen(std::move(onMore));
}
void UIUpdatesAnnounceView::Unlisten() {
    _close->Unlisten();
    _more->Unlisten();
}
void UIUpdatesAnnounceView::Set(const std::string& version, const std::string& header) {
    _version->SetText(version);
    _header->SetText(header);
}

void UpdatesAnnounceManager::Show() {
    _view->Set(_localization.GetText("GameOver.Version", _app.Version), _localization.Get("UpdatesAnnounce.Header"));
    _openTime = _clock.Real();
    WindowManager::Show();
}
void UpdatesAnnounceManager::Listen() {
    _view->Listen({this, &UpdatesAnnounceManager::OnClose},
                  Page().empty() ? engine::Callback<>() : engine::Callback<>(this, &UpdatesAnnounceManager::OnMore));
}

std::string UpdatesAnnounceManager::Page() const {
    for (const std::string& id : engine::Split(_localization.Get("Social.Networks"), ","))
        if (!id.empty()) return _socials.GetUrl(id);
    return "";
}
void UpdatesAnnounceManager::OnClose() {
    _analytics.Event("window.look.Announce", {{"Time", world::TimeManager::RoundTime(_clock.Real() - _openTime)}});
    CloseSelf();
}
void UpdatesAnnounceManager::OnMore() {
    _analytics.Event("social.click", {{"url", Page()}});
    _device.OpenAddress(Page());
}

}  // namespace menus

COMPONENT(menus::UIUpdatesAnnounceView)
SERVICE(menus::UpdatesAnnounceManager)
