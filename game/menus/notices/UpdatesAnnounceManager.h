#pragma once
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ads {
class AnalyticsManager;
}
namespace engine {
class App;
class Clock;
class Device;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace menus {

class SocialButtonSettings;

class UIUpdatesAnnounceView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _version, _header, _close, _more)
    void Listen(engine::Callback<> onClose, engine::Callback<> onMore);  // without `onMore` its button is hidden
    void Unlisten() override;
    void Set(const std::string& version, const std::string& header);

private:
    engine::Ref<engine::Text> _version, _header;
    engine::Ref<ui::UISimpleButton> _close, _more;
};

struct UpdatesAnnounceManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    ads::AnalyticsManager& _analytics;
    SocialButtonSettings& _socials;
    engine::App& _app;
    engine::Clock& _clock;
    engine::Device& _device;
};

// Tells what is new in this version. No installer binds it yet.
class UpdatesAnnounceManager final : public engine::Extends<ui::WindowManager<UIUpdatesAnnounceView>, ui::IPopUp>,
                                     UpdatesAnnounceManagerNeeds {
public:
    UpdatesAnnounceManager(UIUpdatesAnnounceView* view, UpdatesAnnounceManagerNeeds needs)
        : Extends(view), UpdatesAnnounceManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;

private:
    std::string Page() const;  // the first of those that the language has; empty without any
    void OnClose();
    void OnMore();
    double _openTime = 0;
};

}  // namespace menus
