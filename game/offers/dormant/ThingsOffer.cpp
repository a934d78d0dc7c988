#include "game/offers/dormant/ThingsOffer.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/tables/Table.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/offers/missing/OfferSales.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/lootboxes/LootBoxes.h"

#include <algorithm>

namespace offers {

// --- Which product ---

std::string ThingsOfferData::FindRightUid(const std::string& recipe,
                                          const std::vector<items::Ingredient>& missing) const {
    const ThingsOfferValue* offer = engine::FindBy(_data, &ThingsOfferValue::Recipe, recipe);
    if (!offer || offer->List.empty()) return {};
    const auto isMissing = [&](const std::string& uid) {
        return std::ranges::any_of(missing, [&](const items::Ingredient& each) { return each.Thing.Uid == uid; });
    };
    const auto right = std::ranges::find_if(offer->List, [&](const NeedThingsWithPurchaseValue& each) {
        return each.NeedThings.size() == missing.size() && std::ranges::all_of(each.NeedThings, isMissing);
    });
    return right == offer->List.end() ? offer->List.front().PurchaseUid : right->PurchaseUid;
}

void ThingsOfferManager::BuyOffer(const std::string& product, const std::string& placement) {
    const std::string from = "thing_offer_from." + placement;
    if (_products.GetIapItem(product).Type == shop::IAPsType::LootBox)
        _boxes.BuyLootBox(product, 0, from);
    else
        _sales.Buy(product, from, {});
}

// --- How its things lie ---

void ThingsOfferWindowBlock::Set(std::vector<items::ItemForAdd> things) {
    if (things.empty()) return;
    const std::size_t room = _cells.size(), all = things.size();
    const bool isTooMuch = all > room;
    if (isTooMuch) things.resize(room - 1);
    if (_additionalItemsCountText)
        _additionalItemsCountText->SetText(isTooMuch ? "+" + std::to_string(all - things.size()) : "");

    // Two rows of three cells: of three and four things two lie in each row.
    const bool inPairs = things.size() == 3 || things.size() == 4;
    for (const auto& cell : _cells) cell->Show(false);
    for (std::size_t i = 0; i < things.size(); ++i) {
        items::UISimpleCell& cell = *_cells[inPairs && i > 1 ? i + 1 : i];
        cell.Show(true);
        cell.Set(things[i]);
    }
}
void ThingsOfferWindow::ShowBlock(shop::IAPsType type, const std::vector<items::ItemForAdd>& things) {
    for (const auto& block : _blocks) {
        block->Object().SetActive(block->Type == type);
        if (block->Type == type) block->Set(things);
    }
}

// --- The window ---

void ThingsOfferWindowManager::Open(ThingsOfferWindowValue value) {
    _value = std::move(value);
    if (_iaps.CheckUid(_value.PurchaseUId)) _analytics.OfferShowedManyThings(_value.PurchaseUId);
}
void ThingsOfferWindowManager::Listen() {
    const auto answer = [this](const engine::Callback<const std::string&>& call) {
        return engine::Callback<>(this, [this, call, uid = _value.PurchaseUId] {
            CloseSelf();
            call(uid);
        });
    };
    if (!_iaps.CheckUid(_value.PurchaseUId)) {
        engine::LogError("no such product to offer: " + _value.PurchaseUId);
        return answer(_value.OnClose)();
    }
    const shop::IAPItem& product = _products.GetIapItem(_value.PurchaseUId);
    _view->ShowProduct(_products, product.Uid);
    _view->ShowBlock(product.Type, ThingsOf(product));
    _view->Listen(answer(_value.OnBuy), answer(_value.OnClose));
}
std::vector<items::ItemForAdd> ThingsOfferWindowManager::ThingsOf(const shop::IAPItem& product) const {
    const shop::LootBoxModel* box = product.Type == shop::IAPsType::LootBox ? _boxes.GetLootBox(product.Uid) : nullptr;
    if (!box) return _products.GetItemRewards(product.Uid).Items;
    std::vector<items::ItemForAdd> things;
    for (const shop::LootBoxItemEntry& each : box->Items)
        things.push_back(items::ItemForAdd::Of(*_items.Get(each.Name), each.Count));
    return things;
}

}  // namespace offers

COMPONENT(offers::ThingsOfferWindowBlock)
COMPONENT(offers::ThingsOfferWindow)
SERVICE(offers::ThingsOfferManager)
SERVICE(offers::ThingsOfferWindowManager)
TABLE(offers::ThingsOfferData, "ThingsOfferData")
