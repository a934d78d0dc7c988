#pragma once
// Windows that sell a single product. Nothing opens them yet.

#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/shop/market/IAPsDataBase.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace framework {
struct IDataService;
}
namespace items {
class UISimpleCell;
}
namespace shop {
class BankDoor;
}
namespace ui {
class WindowsController;
}

namespace offers {

class OfferSales;

// Shows a product. What its template leaves out isn't shown.
class ProductOfferView : public OneButtonOffer {
public:
    FIELDS_AFTER(OneButtonOffer, _header, _description, _icon, _quantity, _cells)
    void ShowProduct(const shop::AdvancedShopHelper& products, const std::string& uid);
    void ShowQuantity(int quantity);
    void ShowItems(const std::vector<items::ItemForAdd>& things);  // as many as there are cells

private:
    engine::Ref<engine::Text> _header, _description;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _quantity;
    std::vector<engine::Ref<items::UISimpleCell>> _cells;
};

struct ProductOfferNeeds {
    using FromContainer = void;
    const shop::AdvancedShopHelper& _products;
    const shop::IAPsDataBase& _iaps;
    OfferSales& _sales;
    ads::AnalyticsRaft& _analytics;
};

// --- One thing ---

class OneItemOfferWindow final : public ProductOfferView {
public:
    FIELDS_AFTER(ProductOfferView)
};

struct OneItemOfferValue {
    std::string Item;          // its uid, or that of a product
    engine::Callback<> OnBuy;  // he has bought it, and the window has closed
    bool BigIcon = false;      // without the quantity
};

// Sells a missing thing: the first product that holds nothing else.
class OneItemOfferManager final
    : public engine::Extends<ui::WindowManager<OneItemOfferWindow>, ui::IPopUp, ui::IOpen<OneItemOfferValue>>,
      ProductOfferNeeds {
public:
    OneItemOfferManager(OneItemOfferWindow* view, ProductOfferNeeds needs) : Extends(view), ProductOfferNeeds(needs) {}
    void Open(OneItemOfferValue value) override;
    void Listen() override;

private:
    std::string FindProduct(const std::string& item) const;  // empty: nobody sells it
    OneItemOfferValue _value;
    std::string _product;
};

// Offers a single missing thing at each fifth request.
class OneItemOfferStarter final : public engine::Implements<> {
public:
    static constexpr int SHOW_NUMBER = 5;
    static constexpr const char* SAVE_KEY = "one.item.offer.starter";
    OneItemOfferStarter(framework::IDataService& dataService, ui::WindowsController& windows)
        : _dataService(dataService), _windows(windows) {}
    // True when it is offered.
    bool IfNotEnoughItemsThenBuyOneItemOffer(const std::vector<items::Ingredient>& missing, engine::Callback<> onBuy);

private:
    framework::IDataService& _dataService;
    ui::WindowsController& _windows;
};

// --- Several things ---

class ManyItemsOfferWindow final : public ProductOfferView {
public:
    FIELDS_AFTER(ProductOfferView)
};

struct ManyItemsOfferValue {
    engine::Callback<const items::ItemsForAdd&> OnBuy;  // whoever opened the window sells the things
    engine::Callback<> OnClose;
    std::string Iap;
};

class ManyItemsOfferManager final
    : public engine::Extends<ui::WindowManager<ManyItemsOfferWindow>, ui::IOpen<ManyItemsOfferValue>>,
      ProductOfferNeeds {
public:
    ManyItemsOfferManager(ManyItemsOfferWindow* view, ProductOfferNeeds needs)
        : Extends(view), ProductOfferNeeds(needs) {}
    void Open(ManyItemsOfferValue value) override { _value = std::move(value); }
    void Listen() override;

private:
    ManyItemsOfferValue _value;
};

// --- Food ---

class FoodOfferWindow final : public ProductOfferView {
public:
    FIELDS_AFTER(ProductOfferView)
};

class FoodOfferWindowManager final : public engine::Extends<ui::WindowManager<FoodOfferWindow>, ui::IPopUp>,
                                     ProductOfferNeeds {
public:
    static constexpr const char* Product = "Resources_offer_lack";
    FoodOfferWindowManager(FoodOfferWindow* view, ProductOfferNeeds needs) : Extends(view), ProductOfferNeeds(needs) {}
    void Show() override;
    void Listen() override;
};

// Tells which product helps a player who lacks something.
class IapForNeeds final : public engine::Trackable {
public:
    void Inject(const shop::IAPsDataBase& products) { _products = &products; }
    FIELDS(_baseIap, _iaps)
    const std::string& GetBaseIap() const { return _baseIap; }
    std::string GetIap(const std::vector<items::Ingredient>& needed) const;  // empty: none of them

private:
    const shop::IAPsDataBase* _products = nullptr;
    std::string _baseIap;
    std::vector<std::string> _iaps;
};

// --- To the shop ---

class GotoShopView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _shop)
    void Listen(engine::Callback<> shop, engine::Callback<> no);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _shop;
};

class GotoShopManager final : public engine::Extends<ui::WindowManager<GotoShopView>, ui::IPopUp> {
public:
    GotoShopManager(GotoShopView* view, shop::BankDoor& bank) : Extends(view), _bank(bank) {}
    void Listen() override;

private:
    shop::BankDoor& _bank;
};

}  // namespace offers
