#pragma once
#include "game/offers/coins/CoinsType.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ui {
class WindowsController;
}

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

// The shop's window, opened with the name of a tab. Nothing is sold yet: it only says what is short, above any window.
class BankManager final : public engine::Extends<ui::AbstractWindowManager, ui::IPopUp, ui::IOpen<std::string>> {
public:
    explicit BankManager(ui::WindowsController& windows) : Extends(nullptr), _windows(windows) {}
    void Open(std::string tab) override;
    void Show() override;
    void Listen() override {}

private:
    ui::WindowsController& _windows;
    std::string _words;
};

}  // namespace shop
