#pragma once
// Sells what a recipe lacks as one product. Nothing opens it: whatever a recipe can lack also has a price in dublons.

#include "game/offers/dormant/ProductOffers.h"

namespace items {
class Items;
}
namespace shop {
class AdvancedShopLootBoxesBuyer;
class LootBoxes;
}  // namespace shop

namespace offers {

// Products that hold all that a recipe may lack at once.
struct NeedThingsWithPurchaseValue {
    std::string PurchaseUid;
    std::vector<std::string> NeedThings;
    FIELDS(PurchaseUid, NeedThings)
};
struct ThingsOfferValue {
    std::string Recipe;
    std::vector<NeedThingsWithPurchaseValue> List;
    FIELDS(Recipe, List)
};
class ThingsOfferData final : public engine::Trackable {
public:
    FIELDS(_data)
    // Of the recipe's products the one that holds just that, else the first; empty without any.
    std::string FindRightUid(const std::string& recipe, const std::vector<items::Ingredient>& missing) const;

private:
    std::vector<ThingsOfferValue> _data;
};

class ThingsOfferManager final : public engine::Implements<> {
public:
    ThingsOfferManager(const shop::AdvancedShopHelper& products, shop::AdvancedShopLootBoxesBuyer& boxes,
                       OfferSales& sales)
        : _products(products), _boxes(boxes), _sales(sales) {}
    void BuyOffer(const std::string& product, const std::string& placement);

private:
    const shop::AdvancedShopHelper& _products;
    shop::AdvancedShopLootBoxesBuyer& _boxes;
    OfferSales& _sales;
};

// Shows up to six things, laid out so that three and four look well, too. Of a larger box it tells how many are left.
class ThingsOfferWindowBlock final : public engine::Component {
public:
    FIELDS(Type, _cells, _additionalItemsCountText)
    shop::IAPsType Type = shop::IAPsType::Purchase;  // the kind of product that it shows
    void Set(std::vector<items::ItemForAdd> things);

private:
    std::vector<engine::Ref<items::UISimpleCell>> _cells;
    engine::Ref<engine::Text> _additionalItemsCountText;
};

class ThingsOfferWindow final : public ProductOfferView {
public:
    FIELDS_AFTER(ProductOfferView, _blocks)
    void ShowBlock(shop::IAPsType type, const std::vector<items::ItemForAdd>& things);

private:
    std::vector<engine::Ref<ThingsOfferWindowBlock>> _blocks;
};

struct ThingsOfferWindowValue {
    std::string PurchaseUId;
    engine::Callback<const std::string&> OnBuy, OnClose;
};

class ThingsOfferWindowManager final
    : public engine::Extends<ui::WindowManager<ThingsOfferWindow>, ui::IPopUp, ui::IOpen<ThingsOfferWindowValue>>,
      ProductOfferNeeds {
public:
    ThingsOfferWindowManager(ThingsOfferWindow* view, ProductOfferNeeds needs, const shop::LootBoxes& boxes,
                             const items::Items& items)
        : Extends(view), ProductOfferNeeds(needs), _boxes(boxes), _items(items) {}
    void Open(ThingsOfferWindowValue value) override;
    void Listen() override;

private:
    std::vector<items::ItemForAdd> ThingsOf(const shop::IAPItem& product) const;
    const shop::LootBoxes& _boxes;
    const items::Items& _items;
    ThingsOfferWindowValue _value;
};

}  // namespace offers
