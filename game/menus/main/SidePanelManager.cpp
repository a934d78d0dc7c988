#include "game/menus/main/SidePanelManager.h"

#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/scene/Transform.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/framework/localization/Localization.h"
#include "game/menus/settings/SocialButtonSettings.h"

namespace menus {

SidePanelManager::SidePanelManager(SidePanel* view, SocialButtonSettings& settings,
                                   framework::LocalizationManager& localization, ads::AnalyticsManager& analytics,
                                   engine::Device& device)
    : Extends(view), _analytics(analytics), _device(device) {
    if (!_view) return;
    const std::string networks = localization.Get("Social.Networks");
    for (const SocialPage& page : settings.SocialButtons)
        if (!page.Url.empty() && engine::Contains(networks, page.Id)) _view->Add(page);
}

void SidePanelManager::Listen() {
    if (_view) _view->Listen({this, &SidePanelManager::OnSocial});
}
void SidePanelManager::PlayAnimation() {
    if (_view) _view->PlayAnimation();
}
void SidePanelManager::SetSubling(bool atFirst) {
    if (!_view) return;
    engine::Transform& place = _view->GetTransform();
    atFirst ? place.SetFirstSibling() : place.SetLastSibling();
}

void SidePanelManager::OnSocial(const SocialPage& page) {
    _analytics.Event("social.click", {{"url", page.Id}});
    _device.OpenAddress(page.Url);
}

}  // namespace menus

SERVICE(menus::SidePanelManager)
