#include "game/shop/advanced/AdvancedShopCraftPanelManager.h"

#include "engine/core/Find.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/shop/advanced/AdvancedShopPanelManager.h"

namespace shop {

AdvancedShopCell& AdvancedShopCraftPanelView::Cell(std::size_t index) {
    if (index == _cells.size()) _cells.emplace_back(&engine::Instantiate(*_di, *_cell, {.Parent = &*_place}));
    return *_cells.at(index);
}
void AdvancedShopCraftPanelView::ShowOnly(std::size_t count) {
    for (std::size_t i = 0; i < _cells.size(); ++i) _cells[i]->Object().SetActive(i < count);
}

void AdvancedShopCraftPanelManager::ShowTab(const std::string& group) {
    _tab = group;
    Refresh();
}
void AdvancedShopCraftPanelManager::Refresh() {
    const auto* rubric = engine::FindBy(_advancedShopData.GetCraftAll(), &AdvancedShopRubricValue::Uid, _tab);
    if (!rubric) return;  // it keeps what it showed
    const engine::Callback<> refresh(this, &AdvancedShopCraftPanelManager::Refresh);
    for (std::size_t i = 0; i < rubric->Cells.size(); ++i) {
        AdvancedShopCell& cell = _view->Cell(i);
        cell.Set(_advancedShopPanelManager.Fill(rubric->Cells[i]));
        cell.Listen(
            {this, [this, uid = rubric->Cells[i].Uid, refresh] { _advancedShopPanelManager.OnBuy(uid, refresh); }});
    }
    _view->ShowOnly(rubric->Cells.size());
}

}  // namespace shop

COMPONENT(shop::AdvancedShopCraftPanelView)
SERVICE(shop::AdvancedShopCraftPanelManager)
