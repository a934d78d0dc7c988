#pragma once
#include "game/menus/main/SidePanel.h"

namespace ads {
class AnalyticsManager;
}
namespace engine {
class Device;
}
namespace framework {
class LocalizationManager;
}

namespace menus {

class SocialButtonSettings;

// The menu's buttons to the pages where players meet: those that the text "Social.Networks" names.
class SidePanelManager final : public engine::Extends<ui::PanelManager<SidePanel>> {
public:
    SidePanelManager(SidePanel* view, SocialButtonSettings& settings, framework::LocalizationManager& localization,
                     ads::AnalyticsManager& analytics, engine::Device& device);
    std::string Uid() const override { return "SidePanel"; }
    void Listen() override;
    void PlayAnimation();
    void SetSubling(bool atFirst);  // behind its siblings, or in front of them

private:
    void OnSocial(const SocialPage& page);
    ads::AnalyticsManager& _analytics;
    engine::Device& _device;
};

}  // namespace menus
