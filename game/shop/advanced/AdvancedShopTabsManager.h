#pragma once
#include "game/ui/windows/Panels.h"

#include <string>

namespace shop {

class AdvancedShopCells;
class AdvancedShopData;
class AdvancedShopPanelManager;
class AdvancedShopRubrics;

// Tabs, and the cells of the chosen one.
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
};

// A shop of the cells that stand beside the recipes.
class AdvancedShopTabsManager final : public engine::Extends<ui::PanelManager<AdvancedShopPanelView>>,
                                      AdvancedShopTabsManagerNeeds {
public:
    AdvancedShopTabsManager(AdvancedShopPanelView* view, AdvancedShopTabsManagerNeeds needs)
        : Extends(view), AdvancedShopTabsManagerNeeds(needs) {}
    std::string Uid() const override { return "AdvancedShop"; }
    void Listen() override { Show(_rubric); }
    void Show(const std::string& rubric);  // empty: the first

private:
    std::string _rubric;
};

}  // namespace shop
