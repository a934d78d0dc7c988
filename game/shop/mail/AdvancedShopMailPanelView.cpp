#include "game/shop/mail/AdvancedShopMailPanelView.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/descriptions/DescriptionsClicker.h"
#include "game/items/table/Item.h"
#include "game/shop/mail/MailMessage.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void AdvancedShopMailCell::Set(const MailMessage& message) {
    ui::UISupport::SetSprite(_itemIcon.Get(), message.ItemFromDb->Icon);
    _itemName->SetText(message.Name);
    _quantity->SetText(engine::ToText(message.Quantity));
    _rareView->Show(message.Rare);
    _descriptionsClicker->ItemUid = message.Item;
}
void AdvancedShopMailCell::Listen(engine::Callback<int> take, int index) {
    _takeButton->Listen(std::move(take), index);
}
void AdvancedShopMailCell::ShowInventoryFull() { _inventoryFull->Show(); }

void AdvancedShopMailPanelView::Listen(engine::Callback<int> take, const engine::Callback<const std::string&>& filter,
                                       engine::Callback<> close) {
    _take = std::move(take);
    _filters->Listen(filter);
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void AdvancedShopMailPanelView::Unlisten() {
    _take = {};
    _closeButton->Unlisten();
    _filters->Unlisten();
}

void AdvancedShopMailPanelView::ShowFilter(AdvancedShopFilterName filter) {
    _filters->SetSwitch(engine::ToText(filter));
}

void AdvancedShopMailPanelView::CreateCells(const std::vector<MailMessage>& messages) {
    _mainField->SetActive(!messages.empty());
    _emptyMailField->SetActive(messages.empty());
    while (_cells.size() < messages.size()) {
        const int index = static_cast<int>(_cells.size());
        _cells.emplace_back(&engine::Instantiate(*_di, *_cell, {.Parent = &*_placeForCells}));
        _cells.back()->Listen({this, [this](int taken) { _take(taken); }}, index);
    }
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Object().SetActive(i < messages.size());
        if (i < messages.size()) _cells[i]->Set(messages[i]);
    }
}

}  // namespace shop

COMPONENT(shop::AdvancedShopMailCell)
COMPONENT(shop::AdvancedShopMailPanelView)
