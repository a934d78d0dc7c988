#include "game/shop/advanced/AdvancedShopTabsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/advanced/AdvancedShopPanelManager.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/lootboxes/FundedBoxShop.h"

namespace shop {

void AdvancedShopTabsManager::Show(const std::string& rubric) {
    const auto& rubrics = _shopData.GetAll();
    if (rubrics.empty()) return;
    std::vector<AdvancedShopRubricTab> tabs;
    for (const AdvancedShopRubricValue& each : rubrics) tabs.push_back({each.Uid, each.Icon, "Rubric." + each.Uid});
    const auto* asked = engine::FindBy(rubrics, &AdvancedShopRubricValue::Uid, rubric);
    const AdvancedShopRubricValue& shown = asked ? *asked : rubrics.front();
    _rubric = shown.Uid;
    _view->RubricButtons->Show(tabs, {this, &AdvancedShopTabsManager::Show});
    _view->RubricButtons->Select(_rubric);

    std::vector<AdditionalCellData> cells;
    std::vector<std::string> uids;
    for (const AdvancedShopCellValue& each : shown.Cells) {
        if (each.Type == AdvancedShopCellType::FundedBox && FundedBoxShop::IsBuy) continue;
        cells.push_back(_shop.Fill(each));
        uids.push_back(each.Uid);
    }
    _view->Cells->Show(cells,
                       {this, [this, uids](int index) {
                            _shop.OnBuy(uids.at(static_cast<std::size_t>(index)), {this, [this] { Show(_rubric); }});
                        }});
}

}  // namespace shop

COMPONENT(shop::AdvancedShopPanelView)
SERVICE(shop::AdvancedShopTabsManager)
