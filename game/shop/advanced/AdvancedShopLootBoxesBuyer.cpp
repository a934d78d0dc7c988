#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/shop/lootboxes/LootboxBuyManager.h"

#include <stdexcept>

namespace shop {

LootboxData AdvancedShopLootBoxesBuyer::GetData(const std::string& uid) const {
    const LootBoxModel* box = _lootBoxes.GetLootBox(uid);
    if (!box) throw std::invalid_argument("\"LootBoxes\" has no box \"" + uid + "\"");
    LootboxData data{
        .IapUid = uid, .Name = _localization.Get(box->Uid, "Name"), .Icon = _items.Get(box->Uid)->Icon, .Box = *box};
    for (const LootBoxItemEntry& each : box->Items) data.Things.push_back(_items.Get(each.Name));
    return data;
}
void AdvancedShopLootBoxesBuyer::Open(LootboxData data, const std::string& placement) {
    _windows.Window<LootboxManager, LootboxManagerValue>().Fire({std::move(data), placement});
}

void AdvancedShopLootBoxesBuyer::BuyLootBox(const std::string& uid, const std::string& placement) {
    Open(GetData(uid), placement);
}
void AdvancedShopLootBoxesBuyer::BuyLootBox(const std::string& uid, int pack, const std::string& placement) {
    _lootboxBuyManager->Buy(_lootboxBuyManager->GetData(uid).at(pack), placement);
}
void AdvancedShopLootBoxesBuyer::OpenFreeLootBox(const std::string& uid, const std::string& placement,
                                                 engine::Callback<bool> onClose, bool needShowcase) {
    LootboxData data = GetData(uid);
    data.IsFree = true;
    data.ShowcaseAfterOpen = needShowcase;
    data.OnClose = std::move(onClose);
    Open(std::move(data), placement);
}

}  // namespace shop

SERVICE(shop::AdvancedShopLootBoxesBuyer)
