#pragma once
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsManager;
}
namespace engine {
class Device;
class Resources;
}  // namespace engine
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace menus {

class RateUsWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _rate, _sendMail)
    void Listen(engine::Callback<> onClose, engine::Callback<> onRate, engine::Callback<> onSendMail);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _close, _rate, _sendMail;
};

struct RateUsWindowManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    ads::AnalyticsManager& _analytics;
    engine::Device& _device;
    engine::Resources& _resources;
};

// Asks how the player likes the game, and leads him to the store or to a letter to us. Nobody opens it yet.
class RateUsWindowManager final
    : public engine::Extends<ui::WindowManager<RateUsWindowView>, ui::IPopUp, ui::IOpen<engine::Callback<>>>,
      RateUsWindowManagerNeeds {
public:
    RateUsWindowManager(RateUsWindowView* view, RateUsWindowManagerNeeds needs)
        : Extends(view), RateUsWindowManagerNeeds(needs) {}
    void Open(engine::Callback<> onRate) override;
    void Listen() override;

private:
    void OnRate();
    void OnSendMail();
    engine::Callback<> _onRate;
};

}  // namespace menus
