#include "game/shop/advanced/AdvancedShopCraftPanelManager.h"

#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/advanced/AdvancedShopPanelManager.h"

namespace shop {

void AdvancedShopCraftPanelManager::ShowTab(const std::string& group) {
    _tab = group;
    Refresh();
}
void AdvancedShopCraftPanelManager::Refresh() {
    const auto* rubric = engine::FindBy(_advancedShopData.GetCraftAll(), &AdvancedShopRubricValue::Uid, _tab);
    if (!rubric) return;  // it keeps what it showed
    std::vector<AdditionalCellData> cells;
    for (const AdvancedShopCellValue& each : rubric->Cells) cells.push_back(_advancedShopPanelManager.Fill(each));
    _view->Cells->Show(cells, {this, [this, rubric](int index) {
                                   _advancedShopPanelManager.OnBuy(
                                       rubric->Cells.at(static_cast<std::size_t>(index)).Uid,
                                       {this, &AdvancedShopCraftPanelManager::Refresh});
                               }});
}

}  // namespace shop

COMPONENT(shop::AdvancedShopCraftPanelView)
SERVICE(shop::AdvancedShopCraftPanelManager)
