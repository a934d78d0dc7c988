#pragma once
#include "game/craft/window/ICrafting.h"

#include <string>
#include <vector>

namespace shop {

class AdvancedShopCell;
class AdvancedShopData;
class AdvancedShopPanelManager;

class AdvancedShopCraftPanelView final : public ui::AbstractPanel {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS_AFTER(ui::AbstractPanel, _place, _cell)
    AdvancedShopCell& Cell(std::size_t index);  // a new one behind the others
    void ShowOnly(std::size_t count);

private:
    engine::Ref<engine::SceneObject> _place;
    engine::Ref<AdvancedShopCell> _cell;
    std::vector<engine::Ref<AdvancedShopCell>> _cells;
    engine::Container* _di = nullptr;
};

struct AdvancedShopCraftPanelManagerNeeds {
    using FromContainer = void;
    AdvancedShopData& _advancedShopData;
    AdvancedShopPanelManager& _advancedShopPanelManager;
};

// Beside the recipes: what helps with those that the player looks at.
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
