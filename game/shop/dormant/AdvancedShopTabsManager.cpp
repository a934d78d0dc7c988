#include "game/shop/dormant/AdvancedShopTabsManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/advanced/AdvancedShopPanelManager.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/lootboxes/FundedBoxShop.h"

#include <utility>

namespace shop {

AdvancedShopTabsManager::AdvancedShopTabsManager(AdvancedShopPanelView* view, AdvancedShopTabsManagerNeeds needs)
    : Extends(view), AdvancedShopTabsManagerNeeds(needs) {
    _view->Cells->OnScrollToRubric.OnChange(this, &AdvancedShopTabsManager::SelectRubric);
}

void AdvancedShopTabsManager::Show(const std::string& rubric) {
    const auto& rubrics = _shopData.GetAll();
    if (rubrics.empty()) return;
    std::vector<AdvancedShopRubricTab> tabs;
    for (const AdvancedShopRubricValue& each : rubrics) tabs.push_back({each.Uid, each.Icon, "Rubric." + each.Uid});
    _view->RubricButtons->Show(tabs, {&*_view->Cells, &AdvancedShopCells::Scroll});
    Refresh();
    const std::string shown = rubric.empty() ? rubrics.front().Uid : rubric;
    SelectRubric(shown);
    _later.In(
        this, 0, [this, shown] { _view->Cells->Scroll(shown); }, engine::Timing::Real);  // the cells have places then
}
void AdvancedShopTabsManager::SelectRubric(const std::string& rubric) {
    _currentRubric = rubric;
    _view->RubricButtons->Select(rubric);
}

void AdvancedShopTabsManager::Refresh() {
    std::vector<AdditionalCellData> cells;
    std::vector<std::string> uids;
    for (const AdvancedShopRubricValue& rubric : _shopData.GetAll()) {
        std::string name = rubric.Uid;
        bool hasLine = false;
        for (const AdvancedShopCellValue& each : rubric.Cells) {
            if (each.Type == AdvancedShopCellType::FundedBox && FundedBoxShop::IsBuy) continue;
            if (each.Type == AdvancedShopCellType::VerticalSeparator) {
                hasLine = true;
                continue;
            }
            AdditionalCellData& data = cells.emplace_back(_shop.Fill(each));
            data.Rubric = std::exchange(name, "");
            data.HasLine = std::exchange(hasLine, false);
            uids.push_back(each.Uid);
        }
    }
    _view->Cells->Show(
        cells, {this, [this, uids](int index) {
                    _shop.OnBuy(uids.at(static_cast<std::size_t>(index)), {this, &AdvancedShopTabsManager::Refresh});
                }});
}

}  // namespace shop

COMPONENT(shop::AdvancedShopPanelView)
SERVICE(shop::AdvancedShopTabsManager)
