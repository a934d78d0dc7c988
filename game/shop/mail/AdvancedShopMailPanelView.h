#pragma once
#include "game/ui/windows/WindowPrefab.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace items {
class DescriptionsClickerWithItem;
class InventoryFullHint;
class RareView;
}  // namespace items
namespace ui {
class UISimpleButton;
class UITabSwitchGroup;
}  // namespace ui

namespace shop {

struct MailMessage;

ENUM(AdvancedShopFilterName, All, Weapon, Equipment, Consumables, Resources)  // the tabs' names

// The row of one message.
class AdvancedShopMailCell final : public engine::Component {
public:
    FIELDS(_takeButton, _itemIcon, _itemName, _quantity, _inventoryFull, _descriptionsClicker, _rareView)
    void Set(const MailMessage& message);
    void Listen(engine::Callback<int> take, int index);
    void ShowInventoryFull();

private:
    engine::Ref<ui::UISimpleButton> _takeButton;
    engine::Ref<engine::Image> _itemIcon;
    engine::Ref<engine::Text> _itemName, _quantity;
    engine::Ref<items::InventoryFullHint> _inventoryFull;
    engine::Ref<items::DescriptionsClickerWithItem> _descriptionsClicker;
    engine::Ref<items::RareView> _rareView;
};

class AdvancedShopMailPanelView final : public ui::AbstractWindowPrefab {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS_AFTER(ui::AbstractWindowPrefab, _closeButton, _mainField, _emptyMailField, _placeForCells, _cell, _filters)
    void Listen(engine::Callback<int> take, const engine::Callback<const std::string&>& filter,
                engine::Callback<> close);
    void Unlisten() override;
    void CreateCells(const std::vector<MailMessage>& messages);
    void ShowFilter(AdvancedShopFilterName filter);
    void ShowCell(int index, bool shown) { _cells.at(index)->Object().SetActive(shown); }
    void ShowInventoryFull(int index) { _cells.at(index)->ShowInventoryFull(); }

private:
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<engine::SceneObject> _mainField, _emptyMailField, _placeForCells;
    engine::Ref<AdvancedShopMailCell> _cell;  // the template of a row
    std::vector<engine::Ref<AdvancedShopMailCell>> _cells;
    engine::Ref<ui::UITabSwitchGroup> _filters;
    engine::Callback<int> _take;
    engine::Container* _di = nullptr;
};

}  // namespace shop
