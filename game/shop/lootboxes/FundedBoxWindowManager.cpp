#include "game/shop/lootboxes/FundedBoxWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void FundedBoxWindow::Listen(const engine::Callback<>& close, engine::Callback<> buy) {
    _closeButton->Listen(close), _buyButton->Listen(std::move(buy));
    ListenClose(close);
}
void FundedBoxWindow::Unlisten() { _closeButton->Unlisten(), _buyButton->Unlisten(); }

void FundedBoxWindow::SetItems(const std::vector<items::ItemForAdd>& prizes, std::size_t reached) {
    for (std::size_t i = 0; i < _items.size(); ++i) {
        if (i < prizes.size()) _items[i]->Set(prizes[i]);
        _items[i]->Enable(i < reached && i < prizes.size());
    }
}
void FundedBoxWindow::SetExp(int current, int needed) {
    _expText->SetText(engine::Format("{0}/{1}", current, needed));
    _expSlider->SetValue(needed > 0 ? static_cast<float>(current) / static_cast<float>(needed) : 1);
}
void FundedBoxWindow::SetPrice(const std::string& text) { _buyButtonText->SetText(text); }

void FundedBoxWindowManager::Show() {
    WindowManager::Show();
    _view->SetExp(_experienceManager.CurrentExperience(), static_cast<int>(_experienceManager.ExperienceForLevel()));
    _view->SetItems(_fundedBoxContainer.GetAllPrizes(), _fundedBoxContainer.GetPrizes().Items.size());
    _view->SetPrice(engine::Upper(_localization.Get("Take.Name")) + " | " +
                    _fundedBoxShop.GetPrice(_experienceManager.PlayerLevel()));
}
void FundedBoxWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }}, {this, [this] {
                                                        CloseSelf();
                                                        _fundedBoxShop.Buy(_experienceManager.PlayerLevel(), _onBought);
                                                    }});
}

}  // namespace shop

COMPONENT(shop::FundedBoxWindow)
SERVICE(shop::FundedBoxWindowManager)
TRAIT(shop::FundedBoxWindowManager, ui::RequiredPauseSettings())
