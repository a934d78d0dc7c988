#pragma once
// A shop with tabs, which nothing opens. It sells products of IAPsDataBase for money and for videos, boxes and time
// offers, and hands over the mail.

#include "game/framework/tables/Table.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/dormant/AdvancedShopTabsManager.h"

#include <map>
#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
struct TimeOfferEnd;
}  // namespace app
namespace engine {
class Random;
}
namespace framework {
class LocalizationManager;
}
namespace offers {
class TimeOfferPurchaseService;
class TimeOfferSet;
}  // namespace offers
namespace ui {
class WindowsController;
struct AlertsShow;
}  // namespace ui

namespace shop {

class AdvancedShopHelper;
class AdvancedShopLootBoxesBuyer;
class AdvancedShopManager;
class FundedBoxShop;
class MailTaker;
class ProductFabric;
struct IAPItem;

// Soon has a tab and no goods, ShopInCraft no tab. The tab of Offers is there while a time offer runs.
ENUM(TypeModernShopRubric, Ordinary, Mail, Soon, ShopInCraft, Offers)
ENUM(TypeRibbon, Special, New, Best, Limited, Sales, Free, None)

struct ModernShopCell {
    std::string Uid;  // a row of IAPsDataBase
    TypeRibbon Ribbon = TypeRibbon::None;
    bool IsGo = false;  // the cell leads back to the raft, where the box is sold
    FIELDS(Uid, Ribbon, IsGo)
};
struct ModernShopRubric {
    std::string Uid, Icon;
    TypeModernShopRubric Type = TypeModernShopRubric::Ordinary;
    std::vector<ModernShopCell> Cells;
    FIELDS(Uid, Icon, Type, Cells)
};
struct RibbonColors {
    TypeRibbon Type = TypeRibbon::None;
    engine::Color Color = engine::Color::Black();
    FIELDS(Type, Color)
};
class ModernShopData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_ribbonColorses, _modernShop)
    const std::vector<ModernShopRubric>& GetAll() const { return _modernShop; }
    engine::Color GetRibbonColor(TypeRibbon type) const;  // black for one without

private:
    std::vector<RibbonColors> _ribbonColorses;
    std::vector<ModernShopRubric> _modernShop;
};

struct ModernShopManagerNeeds {
    using FromContainer = void;
    ModernShopData& _data;
    AdvancedShopHelper& _helper;
    AdvancedShopManager& _manager;
    AdvancedShopLootBoxesBuyer& _lootBoxesBuyer;
    FundedBoxShop& _fundedBoxShop;
    ProductFabric& _products;
    MailTaker& _mail;
    offers::TimeOfferSet& _offers;
    offers::TimeOfferPurchaseService& _offerSales;
    framework::LocalizationManager& _localization;
    BlockingTimers& _blockingTimers;
    app::TimeOfferEnd& _timeOfferEnd;
    app::StatisticsAdd& _statisticsAdd;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alerts;
    engine::Random& _random;
};

class ModernShopManager final : public engine::Extends<ui::PanelManager<AdvancedShopPanelView>>,
                                ModernShopManagerNeeds {
public:
    ModernShopManager(AdvancedShopPanelView* view, ModernShopManagerNeeds needs)
        : Extends(view), ModernShopManagerNeeds(needs) {}
    std::string Uid() const override { return "RegularIAPs"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override { OpenRubric(_lastOpenRubric); }
    void OpenRubric(const std::string& uid);
    void Buy(const std::string& product);  // as a tap on its cell

private:
    // A cell, and what a tap on it does.
    struct Offered {
        AdditionalCellData Cell;
        engine::Callback<> OnClick;
    };
    void ShowTabs();
    void ShowCells(const std::vector<Offered>& all);
    std::vector<Offered> Products(const ModernShopRubric& rubric);
    std::vector<Offered> RunningOffers();
    std::vector<Offered> Letters();
    void Refresh();
    AdditionalCellData Fill(const IAPItem& product);
    std::string _lastOpenRubric;
    std::map<std::string, items::ItemForAdd> _randomFreeResources;  // what each product gives at the moment
};

}  // namespace shop
