#include "game/shop/advanced/AdvancedShopManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/shop/advanced/AdvancedShopBuyer.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

class AdvancedShopMailPanelManager;
class AdvancedShopPurchasePopupManager;

// --- Ways to pay ---

void AdvancedShopManager::Buy(const std::string& uid, const std::string& place, engine::Callback<Response> onEnd,
                              bool isSpecialPurchase) {
    _buyer.Buy(uid,
               {this,
                [=, this](Response response) {
                    onEnd(response);
                    if (MarketResponse::IsSuccess(response))
                        ShowSuccessfulWindow(uid, true, isSpecialPurchase);
                    else
                        ShowUnsuccessfulWindow(response);
                }},
               place);
}

void AdvancedShopManager::BuyForVideo(const std::string& uid, engine::Callback<> onSuccess, const std::string& place,
                                      std::optional<items::ItemForAdd> prize) {
    _advertiseShow.ShowVideo(place,
                             {this,
                              [=, this](ads::Result result) {
                                  if (result == ads::Result::Close) return ShowUnsuccessfulWindow("Video.Fail");
                                  if (result != ads::Result::Success) return;
                                  OnVideo(uid, prize);
                                  onSuccess();
                              }},
                             uid);
}
void AdvancedShopManager::OnVideo(const std::string& uid, const std::optional<items::ItemForAdd>& prize) {
    items::ItemsForAdd rewards = _helper.GetItemRewards(uid);
    if (prize) rewards = std::vector{*prize};
    if (rewards.Items.size() == 1 && rewards.Items.front().Uid == "Dublon") {
        GiveReward(rewards, "ShopVideo");
        return ShowSimpleRewardPurchasePopup(_localization.Get("Bank.Iap.GetMoney"), _helper.GetIcon(uid), "", false,
                                             {});
    }
    if (rewards.Items.empty()) return;
    const items::ItemForAdd won = _random.Pick(rewards.Items);
    GiveReward(std::vector{won}, "ShopVideo");
    ShowRewardPurchasePopup(won.Uid, won.Quantity, false, {});
}

void AdvancedShopManager::BuyFree(const std::string& uid) {
    GiveReward(_helper.GetItemRewards(uid), "shop_free");
    ShowSuccessfulWindow(uid, false, false);
}
void AdvancedShopManager::GiveReward(const items::ItemsForAdd& items, const std::string& placement) {
    _buyer.GiveReward(items, placement);
}

// --- What the player is told ---

void AdvancedShopManager::Show(AdvancedShopPurchasePopupValue value) {
    _windows.Window<AdvancedShopPurchasePopupManager, AdvancedShopPurchasePopupValue>().Fire(std::move(value));
}

void AdvancedShopManager::ShowSuccessfulWindow(const std::string& uid, bool needShowcase, bool isSpecialPurchase) {
    const IAPItem& product = _helper.GetIapItem(uid);
    AdvancedShopPurchasePopupValue value = SuccessOf(product);
    value.NeedShowcase = needShowcase;
    const bool isBackpack = value.ItemUid == "BigBackpack";
    if (product.Cost == 0 && !isBackpack) value.Type = AdvancedShopPurchasePopupType::Reward;
    if (isSpecialPurchase && !isBackpack) {
        value.Type = AdvancedShopPurchasePopupType::Special;
        value.Description = _localization.Get(product.Header);
    }
    Show(std::move(value));
}
AdvancedShopPurchasePopupValue AdvancedShopManager::SuccessOf(const IAPItem& product) {
    using enum AdvancedShopPurchasePopupType;
    if (product.Rewards.empty())  // like the whole sky
        return {.Type = Special,
                .Icon = _helper.GetIconSprite(product.Uid),
                .Description = _localization.Get(product.Header)};
    const Valuable& first = product.Rewards.front();
    const items::Item& item = *_items.Get(first.Product);
    const std::string name = engine::Format("{0}: {1}", _localization.Get(first.Product, "Name"), first.Amount);
    const auto itemIcon = ui::UISupport::GetSprite(_world, item.Icon);
    const auto productIcon = _helper.GetIconSprite(product.Uid);

    if (first.Product == "BigBackpack")
        return {.Type = Dublons, .Icon = itemIcon, .Description = name, .ItemUid = first.Product};
    if (product.Type == IAPsType::ExpBuy ||
        (product.Type == IAPsType::Purchase && product.Rewards.size() == 1 && first.Product == "Dublon"))
        return {.Type = Dublons, .Icon = productIcon, .Description = name, .ItemUid = first.Product};
    if (product.Type != IAPsType::Purchase) return {};

    AdvancedShopPurchasePopupValue value{.Icon = itemIcon, .Description = name};
    if (product.Rewards.size() > 1) value.Icon = productIcon, value.Description = _localization.Get(product.Header);
    if (!_scenes.IsSceneActive("Map"))
        value.OnClose = {this, [this] { _windows.Window<AdvancedShopMailPanelManager>().Fire(); }};
    return value;
}

void AdvancedShopManager::ShowRewardPurchasePopup(const std::string& uid, int quantity, bool needShowcase,
                                                  engine::Callback<> onClose) {
    const items::Item* item = _items.Get(items::ThingType(uid));
    if (!item) return onClose();
    Show({.Type = AdvancedShopPurchasePopupType::Reward,
          .Icon = ui::UISupport::GetSprite(_world, item->Icon),
          .Description = engine::Format("{0}: {1}", _localization.Get(uid, "Name"), quantity),
          .ItemUid = uid,
          .OnClose = std::move(onClose),
          .NeedShowcase = needShowcase});
}
void AdvancedShopManager::ShowSimpleRewardPurchasePopup(const std::string& text, const std::string& icon,
                                                        const std::string& item, bool needShowcase,
                                                        engine::Callback<> onClose) {
    Show({.Type = AdvancedShopPurchasePopupType::Dublons,
          .Icon = ui::UISupport::GetSprite(_world, icon),
          .Description = text,
          .ItemUid = item,
          .OnClose = std::move(onClose),
          .NeedShowcase = needShowcase});
}
void AdvancedShopManager::ShowUnsuccessfulWindow(const std::string& textId) {
    Show({.Type = AdvancedShopPurchasePopupType::Fail, .Description = _localization.Get(textId)});
}
void AdvancedShopManager::ShowUnsuccessfulWindow(Response response) {
    if (response != Response::InternetConnectionError) ShowUnsuccessfulWindow("Purchase.Fail");
}

}  // namespace shop

SERVICE(shop::AdvancedShopManager)
