#include "game/shop/advanced/AdvancedShopHelper.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/shop/market/MarketProxy.h"
#include "game/ui/support/UISupport.h"

#include <cmath>

namespace shop {
namespace {

int Percent(float share) { return static_cast<int>(std::nearbyint(share * 100)); }

}  // namespace

const IAPItem* AdvancedShopHelper::Find(const std::string& uid) const {
    return _iaPsData.CheckUid(uid) ? &_iaPsData.Get(uid) : nullptr;
}

// --- Prices ---

std::string AdvancedShopHelper::GetPrice(const std::string& uid) const { return _marketProxy.Price(uid); }

std::string AdvancedShopHelper::GetOldPrice(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    if (!product || product->Cost <= 0 || product->OldCost <= 0) return {};
    const auto price = static_cast<float>(_marketProxy.PriceDecimal(uid));
    float old = std::nearbyint(price * product->OldCost / product->Cost * 100) / 100;
    if (old >= 15) old = std::nearbyint(old);
    const std::string sign = _marketProxy.Currency(uid), number = engine::ToText(old);
    return _marketProxy.IsCurrencyFirstSymbol(uid) ? sign + " " + number : number + " " + sign;
}

int AdvancedShopHelper::GetDiscount(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    return product ? GetDiscount(product->Cost, product->OldCost) : 0;
}
int AdvancedShopHelper::GetDiscount(float cost, float oldCost) {
    return oldCost > 0 ? 100 - Percent(cost / oldCost) : 0;
}
int AdvancedShopHelper::GetAdditionalPercent(int amount, int oldAmount) {
    return oldAmount ? Percent(static_cast<float>(amount) / static_cast<float>(oldAmount) - 1) : 0;
}

// --- Looks and texts ---

std::string AdvancedShopHelper::GetIcon(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    return product ? product->Icon : "";
}
std::shared_ptr<engine::Sprite> AdvancedShopHelper::GetIconSprite(const std::string& uid) const {
    const std::string icon = GetIcon(uid);
    return icon.empty() ? nullptr : ui::UISupport::GetSprite(_world, icon);
}
std::string AdvancedShopHelper::GetHeader(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    return product && !product->Header.empty() ? engine::Upper(_localization.Get(product->Header)) : "";
}
std::string AdvancedShopHelper::GetMainText(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    return product && !product->Description.empty() ? _localization.Get(product->Description) : "";
}

// --- What it gives ---

std::vector<Valuable> AdvancedShopHelper::GetRewards(const std::string& uid) const {
    const IAPItem* product = Find(uid);
    return product ? product->Rewards : std::vector<Valuable>();
}
items::ItemsForAdd AdvancedShopHelper::GetItemRewards(const std::string& uid) const {
    items::ItemsForAdd rewards;
    for (const Valuable& each : GetRewards(uid)) {
        const items::Item* item = _items.Get(each.Product);
        items::ItemForAdd& reward = rewards.Put(each.Product, each.Amount, 0, each.Rare, each.Stars);
        reward.Kind = item->Kind;
        reward.Icon = item->Icon;
    }
    return rewards;
}

}  // namespace shop

SERVICE(shop::AdvancedShopHelper)
