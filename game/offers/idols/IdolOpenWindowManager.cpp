#include "game/offers/idols/IdolOpenWindowManager.h"

#include "engine/animation/Animator.h"
#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/offers/idols/IdolOpenService.h"
#include "game/offers/idols/UIGachiSlot.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/support/AnimatorStateActionOnExit.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {
class AdvancedShopPurchasePopupManager;
}

namespace offers {

// --- What is seen ---

void IdolOpenWindow::Set(const Idol& idol) {
    for (const auto& each : _relationshipIcons) ui::UISupport::SetSprite(each.Get(), idol.Value.Icon);
    _name->Set(idol.Value.Uid + ".Name");
    _currRelationshipLvl = idol.CurrentRelationShipLvl;
    _relationshipLvl->SetText(engine::ToText(idol.FormerRelationShipLvl));
    _relationshipMaxLvl->SetText("/" + engine::ToText(idol.Value.MaxRelationshipLevel));
    _relationshipSlider->SetValue(static_cast<float>(_currRelationshipLvl) /
                                  static_cast<float>(idol.Value.MaxRelationshipLevel));
    _mainCell->Object().SetActive(!idol.MainRewards.Items.empty());
    if (!idol.MainRewards.Items.empty()) _mainCell->Set(idol.MainRewards.Items.front());
    SetAdditionalCells(idol.AdditionalRewards);
}
void IdolOpenWindow::SetAdditionalCells(const items::ItemsForAdd& things) {
    for (std::size_t i = 0; i < _additionalCells.size(); ++i) {
        const bool isThere = i < things.Items.size();
        _additionalCells[i]->Show(isThere);
        if (isThere) _additionalCells[i]->Set(things.Items[i]);
    }
}
void IdolOpenWindow::OnSetCurrRelationShipLvl() { _relationshipLvl->SetText(engine::ToText(_currRelationshipLvl)); }

void IdolOpenWindow::Listen(engine::Callback<> close) {
    const auto arm = [this, close = std::move(close)] {
        for (const auto& each : _closeButtons) each->Listen(close);
        _isReady = true;
    };
    ui::AnimatorStateActionOnExit::Listen(Get<engine::Animator>(), {this, arm});
}
void IdolOpenWindow::Unlisten() {
    for (const auto& each : _closeButtons) each->Unlisten();
    _isReady = false;
}

// --- What it does ---

void IdolOpenWindowManager::Open(const Idol& idol, engine::Callback<> onClosed) {
    _onClosed = std::move(onClosed);
    _mailIcon = idol.IsInMail ? idol.Value.Icon : "";
    _view->Object().SetActive(true);
    _view->Set(idol);
    ShowHud(false);
    _view->Listen({this, &IdolOpenWindowManager::OnClose});
}
void IdolOpenWindowManager::OnClose() {
    using Popup = shop::AdvancedShopPurchasePopupManager;
    _view->Unlisten();
    _view->Object().SetActive(false);
    ShowHud(true);
    const engine::Callback<> onClosed = std::exchange(_onClosed, {});
    if (_mailIcon.empty()) return onClosed();
    _windows.Window<Popup, shop::AdvancedShopPurchasePopupValue>().Fire(
        {.Type = shop::AdvancedShopPurchasePopupType::Reward,
         .Icon = ui::UISupport::GetSprite(_view->GetWorld(), _mailIcon)});
    _windows.WhenGone<Popup>(onClosed);
}
void IdolOpenWindowManager::ShowHud(bool show) {
    _hudController.SetVisible(show);
    _hudInterface.SetVisible(show);
}

}  // namespace offers

COMPONENT(offers::IdolOpenWindow)
SERVICE(offers::IdolOpenWindowManager)
