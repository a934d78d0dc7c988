#include "game/shop/lootboxes/FundedBoxShop.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/market/MarketProxy.h"

#include <algorithm>

namespace shop {
namespace {

constexpr const char* SAVE_KEY = "funded.box.already.buy";

}  // namespace

class FundedBoxWindowManager;

// --- What lies in it ---

std::vector<items::ItemForAdd> FundedBoxContainer::GetAllPrizes() const {
    std::vector<items::ItemForAdd> prizes = _dropContainers.GetAllPrizes("FundedBox", _random);
    if (prizes.size() > MAX_PRIZES) prizes.resize(MAX_PRIZES);
    for (items::ItemForAdd& each : prizes) {
        const items::Item& item = *_items.Get(each.Uid);
        each.Icon = item.Icon;
        each.Kind = item.Kind;
    }
    return prizes;
}
items::ItemsForAdd FundedBoxContainer::GetPrizes() const {
    std::vector<items::ItemForAdd> prizes = GetAllPrizes();
    const auto reached = static_cast<std::size_t>(_experienceManager.PlayerLevel());
    if (prizes.size() > reached) prizes.resize(reached);
    return prizes;
}

// --- Who sells it ---

FundedBoxShop::FundedBoxShop(FundedBoxShopNeeds needs) : FundedBoxShopNeeds(needs) {
    IsBuy = _dataService.GetBool(SAVE_KEY);
}

const IAPItem& FundedBoxShop::GetIap(int level) const {
    std::vector<const IAPItem*> tiers;
    for (const IAPItem& each : _iaPsDataBase.GetAll())
        if (each.Type == IAPsType::FundedBox) tiers.push_back(&each);
    return *tiers.at(std::min(level / 3, 3));
}
std::string FundedBoxShop::GetPrice(int level) const { return _marketProxy.Price(GetIap(level).Uid); }

void FundedBoxShop::BuyFundedBox(OnBought onBought) {
    _windows.Window<FundedBoxWindowManager, OnBought>().Fire(std::move(onBought));
}
void FundedBoxShop::Buy(int level, OnBought onBought) {
    if (IsBuy) return;
    const IAPItem& product = GetIap(level);
    _marketProxy.Buy(
        product.Uid,
        {this,
         [this, isDiscounted = product.OldCost > 0, onBought = std::move(onBought)](const Goods&, Response response) {
             if (!MarketResponse::IsSuccess(response)) return _advancedShopManager.ShowUnsuccessfulWindow(response);
             const std::string icon = GetIap(0).Icon;
             _advancedShopManager.GiveReward(_fundedBoxContainer.GetPrizes(), "FundedBox");
             IsBuy = true;
             _dataService.SetBool(SAVE_KEY, true);
             _dataService.Save();
             _advancedShopManager.ShowSimpleRewardPurchasePopup(_localization.Get("Purchase.SuccessSuperbox"), icon, "",
                                                                true, {});
             onBought(isDiscounted);
             OnBuy.Fire();
         }},
        "funded_box_window");
}

}  // namespace shop

SERVICE(shop::FundedBoxContainer)
SERVICE(shop::FundedBoxShop)
