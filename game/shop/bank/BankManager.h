#pragma once
#include "game/offers/coins/CoinsType.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ui {
struct AlertsShow;
class WindowsController;
}  // namespace ui

namespace shop {

// The tab that sells a currency.
inline std::string TabOf(offers::CoinsType type) {
    switch (type) {
        case offers::CoinsType::Ferrite:
            return "Equipment";
        case offers::CoinsType::Soft:
            return "SoftCurrency";
        default:
            return "Currency";
    }
}

// The shop's window, opened with the name of a tab. Nothing is sold yet: it only says what is short, and closes.
class BankManager final : public engine::Extends<ui::AbstractWindowManager, ui::IPopUp, ui::IOpen<std::string>> {
public:
    BankManager(ui::AlertsShow* alerts, ui::WindowsController& windows)
        : Extends(nullptr), _alerts(alerts), _windows(windows) {}
    void Open(std::string tab) override;
    void Show() override;
    void Listen() override {}

private:
    ui::AlertsShow* _alerts;  // none in the menu
    ui::WindowsController& _windows;
};

}  // namespace shop
