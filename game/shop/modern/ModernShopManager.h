#pragma once
// A shop of tabs over what IAPsDataBase sells: for money, for videos that then rest, and boxes.

#include "game/framework/tables/Table.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/advanced/AdvancedShopTabsManager.h"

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
namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopHelper;
class AdvancedShopLootBoxesBuyer;
class AdvancedShopManager;
class FundedBoxShop;
class ProductFabric;
struct IAPItem;

// Mail leads to its window. Soon shows its name alone, and ShopInCraft not even that.
ENUM(TypeModernShopRubric, Ordinary, Mail, Soon, ShopInCraft)

struct ModernShopRubric {
    std::string Uid, Icon;
    TypeModernShopRubric Type = TypeModernShopRubric::Ordinary;
    std::vector<std::string> Cells;  // rows of IAPsDataBase
    FIELDS(Uid, Icon, Type, Cells)
};
class ModernShopData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_modernShop)
    const std::vector<ModernShopRubric>& GetAll() const { return _modernShop; }

private:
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
    BlockingTimers& _blockingTimers;
    app::TimeOfferEnd& _timeOfferEnd;
    app::StatisticsAdd& _statisticsAdd;
    ui::WindowsController& _windows;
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
    AdditionalCellData Fill(const IAPItem& product);
    std::string _lastOpenRubric;
    std::map<std::string, items::ItemForAdd> _randomFreeResources;  // by product: which of them is on offer
};

}  // namespace shop
