#include "game/shop/advanced/AdvancedShopBuyer.h"

#include "engine/container/Service.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/money/coins/CoinsValue.h"
#include "game/shop/market/MarketProxy.h"

#include <algorithm>

namespace shop {

void AdvancedShopBuyer::Buy(const std::string& uid, engine::Callback<Response> onResult, const std::string& placement) {
    _marketProxy.Buy(uid,
                     {this,
                      [this, onResult = std::move(onResult), placement](const Goods& goods, Response response) {
                          if (MarketResponse::IsSuccess(response)) GiveReward(goods.Reward, placement);
                          onResult(response);
                      }},
                     placement);
}

void AdvancedShopBuyer::GiveReward(const std::vector<Valuable>& rewards, const std::string& placement) {
    items::ItemsForAdd items;
    for (const Valuable& each : rewards) items.Put(each.Product, each.Amount, 0, each.Rare, each.Stars);
    GiveReward(items, placement);
}
void AdvancedShopBuyer::GiveReward(const items::ItemsForAdd& items, const std::string& placement) {
    for (const items::ItemForAdd& each : items.Items) {
        if (each.Uid == "Experience") {
            items::AddItemData data{.Items = {each.Uid, each.Quantity}, .Placement = placement};
            _addItemGroup.Fire(data);
        } else if (each.Uid.ends_with("Backpack")) {  // worn at once, where that is possible
            items::AddItemData data{.Items = {each.Uid, std::max(1, each.Quantity)},
                                    .Placement = "From_mail." + placement,
                                    .IfNotEnoughPlaceThenSendToMail = true,
                                    .NoMessageAboutMail = true};
            _addItemGroup.Fire(data);
        } else if (const auto coins = money::CoinsOf(each.Uid)) {
            _coinsAdd.Fire({.Type = *coins, .Quantity = each.Quantity, .Placement = placement});
        } else {
            _mail.Send(each, placement);
        }
    }
}

}  // namespace shop

SERVICE(shop::AdvancedShopBuyer)
