#include "game/shop/dormant/ModernShopManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Item.h"
#include "game/offers/timeoffers/TimeOfferPurchaseService.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailMessage.h"
#include "game/shop/mail/MailTaker.h"
#include "game/shop/modern/BlockingTimers.h"
#include "game/shop/modern/TimeOfferEnd.h"
#include "game/shop/rubrics/SlotFabric.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <ranges>

namespace shop {
namespace {

constexpr int videoRest = 3599, resourcesRest = 10;  // seconds

}  // namespace

void ModernShopManager::Attach(engine::Transform& parent) {
    PanelManager::Attach(parent);
    _statisticsAdd.Fire("Shop.Enter", 1);
}
void ModernShopManager::Detach() {
    PanelManager::Detach();
    _statisticsAdd.Fire("Shop.Exit", 1);
}

engine::Color ModernShopData::GetRibbonColor(TypeRibbon type) const {
    const auto* row = engine::FindBy(_ribbonColorses, &RibbonColors::Type, type);
    return row ? row->Color : engine::Color::Black();
}

// --- Its rubrics ---

void ModernShopManager::ShowTabs() {
    using enum TypeModernShopRubric;
    const int running = static_cast<int>(_offers.Offers().size()), letters = static_cast<int>(_mail.Messages().size());
    std::vector<AdvancedShopRubricTab> tabs;
    for (const ModernShopRubric& each : _data.GetAll())
        if (each.Type != ShopInCraft && (each.Type != Offers || running))
            tabs.push_back({each.Uid, each.Icon, "Rubric." + each.Uid});
    _view->RubricButtons->Show(tabs, {this, &ModernShopManager::OpenRubric});
    for (const ModernShopRubric& each : _data.GetAll())
        _view->RubricButtons->SetAttentionAmount(each.Uid, each.Type == Offers ? running
                                                           : each.Type == Mail ? letters
                                                                               : 0);
}

void ModernShopManager::OpenRubric(const std::string& uid) {
    using enum TypeModernShopRubric;
    ShowTabs();
    const auto* asked = engine::FindBy(_data.GetAll(), &ModernShopRubric::Uid, uid);
    if (asked && asked->Type == Offers && _offers.Offers().empty()) asked = nullptr;  // the last has ended
    if (!asked) asked = engine::FindBy(_data.GetAll(), &ModernShopRubric::Type, Ordinary);
    if (!asked || asked->Type == Soon) return;
    _lastOpenRubric = asked->Uid;
    _view->RubricButtons->Select(_lastOpenRubric);
    ShowCells(asked->Type == Mail ? Letters() : asked->Type == Offers ? RunningOffers() : Products(*asked));
}
void ModernShopManager::Refresh() { OpenRubric(_lastOpenRubric); }
void ModernShopManager::ShowCells(const std::vector<Offered>& all) {
    std::vector<AdditionalCellData> cells;
    for (const Offered& each : all) cells.push_back(each.Cell);
    _view->Cells->Show(cells, {this, [all](int index) { all.at(static_cast<std::size_t>(index)).OnClick(); }});
}

std::vector<ModernShopManager::Offered> ModernShopManager::Products(const ModernShopRubric& rubric) {
    std::vector<Offered> all;
    for (const ModernShopCell& each : rubric.Cells) {
        const IAPItem& product = _helper.GetIapItem(each.Uid);
        if (product.Type == IAPsType::FundedBox && FundedBoxShop::IsBuy) continue;
        if (each.IsGo && app::SaveFlags::SandboxEnabled) continue;
        AdditionalCellData data = Fill(product);
        if (each.Ribbon != TypeRibbon::None) data.Ribbon = "Shop.Ribbon." + engine::ToText(each.Ribbon);
        data.RibbonColor = _data.GetRibbonColor(each.Ribbon);
        if (each.IsGo)
            all.push_back({data, {this, [this] {
                                      _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire(
                                          {.Type = TypeSuperbox::Go});
                                  }}});
        else
            all.push_back({data, {this, [this, uid = each.Uid] { Buy(uid); }}});
    }
    return all;
}
// The newest first.
std::vector<ModernShopManager::Offered> ModernShopManager::RunningOffers() {
    std::vector<Offered> all;
    for (const auto& offer : _offers.Offers() | std::views::reverse) {
        AdditionalCellData data = Fill(_helper.GetIapItem(offer->Settings.UidShop));
        data.Offer = offer;
        all.push_back({data, {this, [this, offer] {
                                  _offerSales.BuyOffer(offer, {this, &ModernShopManager::Refresh});
                              }}});
    }
    return all;
}
std::vector<ModernShopManager::Offered> ModernShopManager::Letters() {
    std::vector<Offered> all;
    const std::vector<MailMessage>& messages = _mail.Messages();
    for (int i = 0; i < static_cast<int>(messages.size()); ++i) {
        const MailMessage& message = messages[static_cast<std::size_t>(i)];
        const AdditionalCellData data{.Icon = message.ItemFromDb->Icon,
                                      .Header = message.Item + ".Name",
                                      .Items = {_products.ItemOf(message.Item, message.Quantity)},
                                      .Price = _localization.Get("Mail.Take")};
        all.push_back({data, {this, [this, i] {
                                  const bool isAllTaken = _mail.Take(i);
                                  Refresh();
                                  if (!isAllTaken) _alerts.Fire("InventoryFull");
                              }}});
    }
    return all;
}

// --- What they sell ---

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
            Refresh();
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
            return _fundedBoxShop.BuyFundedBox({this, [this](bool) { Refresh(); }});
        default:
            return;
    }
}

}  // namespace shop

SERVICE(shop::ModernShopManager)
TABLE(shop::ModernShopData, "ModernShopData")
