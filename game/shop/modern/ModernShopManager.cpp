#include "game/shop/modern/ModernShopManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/modern/BlockingTimers.h"
#include "game/shop/modern/TimeOfferEnd.h"
#include "game/shop/rubrics/SlotFabric.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {
namespace {

constexpr int videoRest = 3599, resourcesRest = 10;  // seconds

}  // namespace

class AdvancedShopMailPanelManager;

void ModernShopManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    _statisticsAdd.Fire("Shop.Enter", 1);
}
void ModernShopManager::Detach() {
    PanelManager::Detach();
    _statisticsAdd.Fire("Shop.Exit", 1);
}

void ModernShopManager::OpenRubric(const std::string& uid) {
    using enum TypeModernShopRubric;
    std::vector<AdvancedShopRubricTab> tabs;
    for (const ModernShopRubric& each : _data.GetAll())
        if (each.Type != ShopInCraft) tabs.push_back({each.Uid, each.Icon, "Rubric." + each.Uid});
    _view->RubricButtons->Show(tabs, {this, &ModernShopManager::OpenRubric});

    const auto* asked = engine::FindBy(_data.GetAll(), &ModernShopRubric::Uid, uid);
    if (asked && asked->Type == Mail) return _windows.Window<AdvancedShopMailPanelManager>().Fire();
    if (!asked) asked = engine::FindBy(_data.GetAll(), &ModernShopRubric::Type, Ordinary);
    if (!asked || asked->Type == Soon) return;
    _lastOpenRubric = asked->Uid;
    _view->RubricButtons->Select(_lastOpenRubric);

    std::vector<AdditionalCellData> cells;
    std::vector<std::string> products;
    for (const std::string& each : asked->Cells) {
        const IAPItem& product = _helper.GetIapItem(each);
        if (product.Type == IAPsType::FundedBox && FundedBoxShop::IsBuy) continue;
        cells.push_back(Fill(product));
        products.push_back(each);
    }
    _view->Cells->Show(cells,
                       {this, [this, products](int index) { Buy(products.at(static_cast<std::size_t>(index))); }});
}

AdditionalCellData ModernShopManager::Fill(const IAPItem& product) {
    AdditionalCellData data{.Icon = product.Icon,
                            .Header = product.Header,
                            .Description = product.Description,
                            .Items = _helper.GetItemRewards(product.Uid).Items};
    switch (product.Type) {
        case IAPsType::ResourcesFree: {
            const Valuable& drawn = _random.Pick(product.Rewards);
            data.Items = {_randomFreeResources[product.Uid] = _products.ItemOf(drawn.Product, drawn.Amount)};
            [[fallthrough]];
        }
        case IAPsType::Video:
            data.MaxVideo = 1;
            data.BlockingTimer = engine::ToText(product.Type);
            break;
        case IAPsType::FundedBox:
        case IAPsType::SuperBox:
            break;
        default:
            data.Price = _helper.GetPrice(product.Uid);
            data.OldPrice = _helper.GetOldPrice(product.Uid);
            data.Discount = _helper.GetDiscount(product.Uid);
    }
    return data;
}

void ModernShopManager::Buy(const std::string& uid) {
    const IAPItem& product = _helper.GetIapItem(uid);
    const std::string timer = engine::ToText(product.Type);
    const auto rest = [this, uid, timer](int seconds) {
        return engine::Callback<>(this, [this, uid, timer, seconds] {
            _blockingTimers.Set(timer, seconds, true);
            _timeOfferEnd.Fire(uid);
            OpenRubric(_lastOpenRubric);
        });
    };
    switch (product.Type) {
        case IAPsType::Purchase:
            return _manager.Buy(uid, "Shop", {this, [this, uid](Response response) {
                                                  if (MarketResponse::IsSuccess(response)) _timeOfferEnd.Fire(uid);
                                              }});
        case IAPsType::Video:
            if (!_blockingTimers.RemainingTime(timer)) _manager.BuyForVideo(uid, rest(videoRest), "shop");
            return;
        case IAPsType::ResourcesFree:
            if (!_blockingTimers.RemainingTime(timer))
                _manager.BuyForVideo(uid, rest(resourcesRest), "shop", _randomFreeResources[uid]);
            return;
        case IAPsType::SuperBox:
            return _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({});
        case IAPsType::LootBox:
            return _lootBoxesBuyer.BuyLootBox(uid, "shop");
        case IAPsType::FundedBox:
            return _fundedBoxShop.BuyFundedBox({});
        default:
            return;
    }
}

}  // namespace shop

SERVICE(shop::ModernShopManager)
TABLE(shop::ModernShopData, "ModernShopData")
