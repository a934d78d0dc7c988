#include "game/shop/advanced/AdvancedShopPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/SlotFabric.h"

namespace shop {

// --- What it shows ---

AdditionalCellData AdvancedShopPanelManager::Fill(const AdvancedShopCellValue& cell) {
    using enum AdvancedShopCellType;
    const IAPItem& product = _helper.GetIapItem(cell.PurchaseUid);
    AdditionalCellData data{.Icon = product.Icon,
                            .Header = product.Header,
                            .Description = product.Description,
                            .Items = _helper.GetItemRewards(product.Uid).Items};
    if (cell.Ribbon != AdvancedShopRibbonType::Off) data.Ribbon = "Shop.Ribbon." + engine::ToText(cell.Ribbon);
    switch (cell.Type) {
        case SuperBox:
            data.Items.clear();  // the rarest that may be in it
            for (const auto& each : _dropContainers.GetRarePrizesFromContainer("SuperBox", 3, _random))
                data.Items.push_back(_products.ItemOf(each.Item, each.Quantity));
            return data;
        case FundedBox:
            data.Items = _fundedBoxContainer.GetPrizes().Items;
            return data;
        case DefinedHorizontalVideo:
            data.Items = {GetMyItem(product.Uid)};
            data.Icon = data.Items.front().Icon;
            [[fallthrough]];
        case HorizontalVideo:
        case SmallCellVideo:
            data.MaxVideo = 1;
            data.StopTimer = product.Uid;
            return data;
        case VideoLootBox:
            data.Items = _products.PrizesOf(product.Uid).Items;
            [[fallthrough]];
        case VideoBig:
            data.VideoCount = _videoWatchSaver.GetWatchCount(product.Uid);
            data.MaxVideo = MAX_VIDEO;
            data.StopTimer = product.Uid;
            return data;
        case LootBox:
            data.Items = _products.PrizesOf(product.Uid).Items;
            break;
        default:
            break;
    }
    data.Price = _helper.GetPrice(product.Uid);
    data.OldPrice = _helper.GetOldPrice(product.Uid);
    data.Discount = _helper.GetDiscount(product.Uid);
    return data;
}

items::ItemForAdd AdvancedShopPanelManager::GetMyItem(const std::string& product) {
    if (const auto* known = engine::FindBy(_defined->List, &AdvancedShopDefinedVideoValue::Uid, product))
        return known->Item;
    const std::vector<Valuable> rewards = _helper.GetRewards(product);
    const Valuable& drawn = _random.Pick(rewards);
    _defined->List.push_back({product, _products.ItemOf(drawn.Product, drawn.Amount)});
    _defined.Save();
    return _defined->List.back().Item;
}

// --- What a tap does ---

void AdvancedShopPanelManager::OnBuy(const std::string& cellUid, const engine::Callback<>& refresh) {
    using enum AdvancedShopCellType;
    const AdvancedShopCellValue* cell = _shopData.FindCell(cellUid);
    if (!cell) return;
    const std::string& product = cell->PurchaseUid;
    const engine::Callback<> rest(this, [this, product, refresh] {
        _stopTimers.Start(product);
        refresh();
    });
    if (_stopTimers.IsStart(product)) return;
    switch (cell->Type) {
        case LootBox:
            return _lootBoxesBuyer.BuyLootBox(product, "shop");
        case VerticalSeparator:
            return;
        case FundedBox:
            return _fundedBoxShop.BuyFundedBox({this, [refresh](bool) { refresh(); }});
        case SuperBox:
            return _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({});
        case HorizontalVideo:
        case SmallCellVideo:
            return _manager.BuyForVideo(product, rest, "shop");
        case DefinedHorizontalVideo:
            return _manager.BuyForVideo(product, rest, "shop", GetMyItem(product));
        case VideoLootBox:
            if (_videoWatchSaver.GetWatchCount(product) < MAX_VIDEO) return ShowCountedVideo(product, refresh);
            _mailManager.PutLootbox(product, 1);
            BeginAnew(product);
            refresh();
            return _lootBoxesBuyer.OpenFreeLootBox(product, "shop");
        case VideoBig:
            if (_videoWatchSaver.GetWatchCount(product) < MAX_VIDEO) return ShowCountedVideo(product, refresh);
            _manager.BuyFree(product);
            BeginAnew(product);
            return refresh();
        default:
            return _manager.Buy(product);
    }
}

void AdvancedShopPanelManager::ShowCountedVideo(const std::string& product, const engine::Callback<>& refresh) {
    _advertiseShow.ShowVideo("shop",
                             {this,
                              [this, product, refresh](ads::Result result) {
                                  if (result == ads::Result::Success) {
                                      _videoWatchSaver.AddWatch(product);
                                      refresh();
                                  } else if (result == ads::Result::Close) {
                                      _manager.ShowUnsuccessfulWindow("Video.Fail");
                                  }
                              }},
                             product);
}
void AdvancedShopPanelManager::BeginAnew(const std::string& product) {
    _videoWatchSaver.Remove(product);
    _stopTimers.Start(product);
}

}  // namespace shop

SERVICE(shop::AdvancedShopPanelManager)
