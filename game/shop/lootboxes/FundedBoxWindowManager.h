#pragma once
// Sells the funded box: shows what it holds so far, and what each higher level would add.

#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Slider;
class Text;
}  // namespace engine
namespace items {
class UISimpleCell;
}
namespace ui {
class UISimpleButton;
}

namespace shop {

class FundedBoxWindow final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _items, _expText, _expSlider, _closeButton, _buyButton, _buyButtonText)
    void Listen(const engine::Callback<>& close, engine::Callback<> buy);
    void Unlisten() override;
    void SetItems(const std::vector<items::ItemForAdd>& prizes, std::size_t reached);
    void SetExp(int current, int needed);
    void SetPrice(const std::string& text);

private:
    std::vector<engine::Ref<items::UISimpleCell>> _items;
    engine::Ref<engine::Text> _expText, _buyButtonText;
    engine::Ref<engine::Slider> _expSlider;
    engine::Ref<ui::UISimpleButton> _closeButton, _buyButton;
};

struct FundedBoxWindowManagerNeeds {
    using FromContainer = void;
    player::ExperienceManager& _experienceManager;
    framework::LocalizationManager& _localization;
    FundedBoxShop& _fundedBoxShop;
    FundedBoxContainer& _fundedBoxContainer;
};

class FundedBoxWindowManager final
    : public engine::Extends<ui::WindowManager<FundedBoxWindow>, ui::IPopUp, ui::IOpen<FundedBoxShop::OnBought>>,
      FundedBoxWindowManagerNeeds {
public:
    FundedBoxWindowManager(FundedBoxWindow* view, FundedBoxWindowManagerNeeds needs)
        : Extends(view), FundedBoxWindowManagerNeeds(needs) {}
    void Open(FundedBoxShop::OnBought onBought) override { _onBought = std::move(onBought); }
    void Show() override;
    void Listen() override;

private:
    FundedBoxShop::OnBought _onBought;
};

}  // namespace shop
