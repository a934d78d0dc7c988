#pragma once
// The shop's window, opened with the uid of the rubric that it shows first; an empty one leaves it as it was. Whoever
// doesn't know whether the shop is open yet goes through BankDoor.

#include "game/ui/windows/WindowManager.h"

#include <string>

namespace building {
class ReplaceSignals;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

class VerticalShopOffersPanelManager;
class VerticalShopOffersPanelView;
class VerticalShopPanel;
class VerticalShopPanelManager;

class UIBankView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, Shop, Offers)
    void Listen(engine::Callback<> close);
    void Unlisten() override;
    engine::Ref<VerticalShopPanel> Shop;
    engine::Ref<VerticalShopOffersPanelView> Offers;

private:
    engine::Ref<ui::UISimpleButton> _close;
};

struct BankManagerNeeds {
    using FromContainer = void;
    VerticalShopPanelManager* _shop;
    VerticalShopOffersPanelManager* _topOffers;
    building::ReplaceSignals* _replaceSignals;
};

class BankManager final
    : public engine::Extends<ui::WindowManager<UIBankView>, ui::IRootWindow, ui::IOpen<std::string>>,
      BankManagerNeeds {
public:
    BankManager(UIBankView* view, BankManagerNeeds needs) : Extends(view), BankManagerNeeds(needs) {}
    void Open(std::string rubric) override { _value = std::move(rubric); }
    void Show() override;
    void Listen() override;

private:
    std::string _value;
};

}  // namespace shop
