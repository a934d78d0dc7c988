#pragma once
#include "game/ui/windows/Panels.h"

namespace ads {
class InterstitialShow;
}
namespace ui {
class RedMarkerView;
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace shop {

class MailManager;

class AdvancedShopMailButtonView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, Button, RedMark)
    engine::Ref<ui::UISimpleButton> Button;
    engine::Ref<ui::RedMarkerView> RedMark;
};

struct AdvancedShopMailButtonManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    MailManager& _mailManager;
    ads::InterstitialShow& _interstitialShow;
};

// A button that leads from a shop to the mail, and tells how much lies there.
class AdvancedShopMailButtonManager final : public engine::Extends<ui::PanelManager<AdvancedShopMailButtonView>>,
                                            AdvancedShopMailButtonManagerNeeds {
public:
    AdvancedShopMailButtonManager(AdvancedShopMailButtonView* view, AdvancedShopMailButtonManagerNeeds needs)
        : Extends(view), AdvancedShopMailButtonManagerNeeds(needs) {}
    std::string Uid() const override { return "MailButton"; }
    void Listen() override;
};

}  // namespace shop
