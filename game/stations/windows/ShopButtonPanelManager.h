/*
 * Declares a panel with a single button and the manager that answers it by opening the shop
 * window.
 */
#pragma once
#include "game/ui/windows/Panels.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ui {
class UISimpleButton;
}

namespace stations {

class ShopButtonPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _button)
    void Listen(engine::Callback<> onClick);
    // Undoes Listen(), so the button no longer calls the manager.
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _button;
};

// Leads from a station to the shop, where resources are sold.
class ShopButtonPanelManager final : public engine::Extends<ui::PanelManager<ShopButtonPanelView>> {
public:
    ShopButtonPanelManager(ShopButtonPanelView* view, ui::WindowsController& windows);
    std::string Uid() const override { return "ShopButton"; }
    void Listen() override;

private:
    // Fetched once in the constructor; its string argument goes to the window that is opened.
    ui::OpenSignal<std::string> _shop;
};

}  // namespace stations
