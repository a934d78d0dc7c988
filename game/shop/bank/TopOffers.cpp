#include "game/shop/bank/TopOffers.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/settings/AbTestManager.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/shop/bank/BankManager.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace offers {
class ProVersionBuyWindowManager;
class ShopSubscriptionWindowManager;
}  // namespace offers

namespace shop {

void AdvancedShopTopOffersStandardBlock::Set(const AdvancedShopTopOfferValue& value) {
    _headerText->Set(value.Header);
    _descriptionText->Set(value.Description);
    ui::UISupport::SetSprite(_back.Get(), value.Image);
}

void VerticalShopOffersPanelView::CreateBlocks(const std::vector<AdvancedShopTopOfferValue>& offers,
                                               const engine::Callback<int>& click) {
    while (_blocks.size() < offers.size())
        _blocks.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &*_place}));
    for (std::size_t i = 0; i < _blocks.size(); ++i) {
        _blocks[i]->Object().SetActive(i < offers.size());
        if (i >= offers.size()) continue;
        _blocks[i]->Set(offers[i]);
        _blocks[i]->Listen(click, static_cast<int>(offers[i].Type));
    }
}

VerticalShopOffersPanelManager::VerticalShopOffersPanelManager(UIBankView& view,
                                                               VerticalShopOffersPanelManagerNeeds needs)
    : VerticalShopOffersPanelManagerNeeds(needs), _view(view.Offers) {}

void VerticalShopOffersPanelManager::Listen() {
    std::vector<AdvancedShopTopOfferValue> due = _data.GetAll();
    std::erase_if(due, [this](const auto& each) { return IsDisabled(each.Type); });
    _view->CreateBlocks(due, {this, [this](int type) { OnClick(static_cast<AdvancedShopTopOfferType>(type)); }});
}

bool VerticalShopOffersPanelManager::IsDisabled(AdvancedShopTopOfferType type) const {
    const bool hasSubscription = _subscription.HasSubscription(), hasProVersion = _subscription.HasProVersion();
    switch (type) {
        case AdvancedShopTopOfferType::FundedBox:
            return !hasProVersion || !hasSubscription || FundedBoxShop::IsBuy;
        case AdvancedShopTopOfferType::Subscription:
            return hasSubscription || hasProVersion || !_windows.Exists<offers::ShopSubscriptionWindowManager>() ||
                   _abTests.GetGroupForTest("Subscription") == app::AbTestGroupName::With_pro_version;
        default:
            return true;
    }
}
void VerticalShopOffersPanelManager::OnClick(AdvancedShopTopOfferType type) {
    if (type == AdvancedShopTopOfferType::FundedBox) return _fundedBoxShop.BuyFundedBox({});
    if (type == AdvancedShopTopOfferType::Subscription)
        _windows.Window<offers::ShopSubscriptionWindowManager, offers::ESubscriptionType>().Fire(
            offers::ESubscriptionType::from_shop);
}

}  // namespace shop

COMPONENT(shop::AdvancedShopTopOffersStandardBlock)
COMPONENT(shop::VerticalShopOffersPanelView)
SERVICE(shop::VerticalShopOffersPanelManager)
TABLE(shop::AdvancedShopTopOfferData, "AdvancedShopTopOfferData")
