#pragma once
#include "game/ui/windows/Panels.h"

#include <string>

namespace engine {
class Later;
}

namespace shop {

class AdvancedShopCells;
class AdvancedShopData;
class AdvancedShopPanelManager;
class AdvancedShopRubrics;

// Tabs beside a list of cells.
class AdvancedShopPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, RubricButtons, Cells)
    engine::Ref<AdvancedShopRubrics> RubricButtons;
    engine::Ref<AdvancedShopCells> Cells;
};

struct AdvancedShopTabsManagerNeeds {
    using FromContainer = void;
    AdvancedShopData& _shopData;
    AdvancedShopPanelManager& _shop;
    engine::Later& _later;
};

// An older shop, which nothing opens: one long list, with tabs that lead to its rubrics.
class AdvancedShopTabsManager final : public engine::Extends<ui::PanelManager<AdvancedShopPanelView>>,
                                      AdvancedShopTabsManagerNeeds {
public:
    AdvancedShopTabsManager(AdvancedShopPanelView* view, AdvancedShopTabsManagerNeeds needs);
    std::string Uid() const override { return "AdvancedShop"; }
    void Listen() override { Show(_currentRubric); }
    void Show(const std::string& rubric);  // leads to it; empty: to the first

private:
    void Refresh();
    void SelectRubric(const std::string& rubric);
    std::string _currentRubric;
};

}  // namespace shop
