#pragma once
#include "game/craft/window/ICrafting.h"

#include <string>

namespace shop {

class AdvancedShopCells;
class AdvancedShopData;
class AdvancedShopPanelManager;

class AdvancedShopCraftPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, Cells)
    engine::Ref<AdvancedShopCells> Cells;
};

struct AdvancedShopCraftPanelManagerNeeds {
    using FromContainer = void;
    AdvancedShopData& _advancedShopData;
    AdvancedShopPanelManager& _advancedShopPanelManager;
};

// Fills the place beside the recipes with what helps to make those that the player looks at.
class AdvancedShopCraftPanelManager final
    : public engine::Extends<ui::PanelManager<AdvancedShopCraftPanelView>, craft::ICrafting>,
      AdvancedShopCraftPanelManagerNeeds {
public:
    AdvancedShopCraftPanelManager(AdvancedShopCraftPanelView* view, AdvancedShopCraftPanelManagerNeeds needs)
        : Extends(view), AdvancedShopCraftPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "AdvancedShopCraftPanel"; }
    void Listen() override { Refresh(); }
    void ShowTab(const std::string& group) override;

private:
    void Refresh();
    std::string _tab;
};

}  // namespace shop
