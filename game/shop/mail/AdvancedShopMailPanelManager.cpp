#include "game/shop/mail/AdvancedShopMailPanelManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace shop {

void AdvancedShopMailPanelView::Listen(engine::Callback<> close, engine::Callback<int> take) {
    _take = std::move(take);
    _close->Listen(close);
    ListenClose(std::move(close));
}
void AdvancedShopMailPanelView::Unlisten() {
    _take = {};
    _close->Unlisten();
}

void AdvancedShopMailPanelView::Show(const std::vector<MailMessage>& messages) {
    _mainField->SetActive(!messages.empty());
    _emptyMailField->SetActive(messages.empty());
    while (_cells.size() < messages.size()) {
        _cells.push_back(engine::Instantiate(*_di, *_row, {.Parent = &*_placeForCells}).Get<ui::UISimpleButton>());
        _cells.back()->Listen({this, [this](int index) { _take(index); }}, static_cast<int>(_cells.size()) - 1);
    }
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        engine::SceneObject& row = _cells[i]->Object();
        row.SetActive(i < messages.size());
        if (i >= messages.size()) continue;
        const MailMessage& message = messages[i];
        ui::UISupport::SetSprite(row.Child("Icon")->Get<engine::Image>(), message.ItemFromDb->Icon);
        row.Child("Text")->Get<engine::Text>()->SetText(message.Name);
        row.Child("Number")->Get<engine::Text>()->SetText(engine::ToText(message.Quantity));
    }
}

void AdvancedShopMailPanelManager::Listen() {
    CreateCells();
    _view->Listen({this, [this] { _windows.Close<AdvancedShopMailPanelManager>(); }},
                  {this, &AdvancedShopMailPanelManager::OnTake});
    _statisticsAdd.Fire("mail.panel.open", 1);
    _mailManager.SetAllShowed();
}

void AdvancedShopMailPanelManager::CreateCells() {
    std::vector<MailMessage>& messages = _mailManager.GetMessages();
    std::ranges::stable_sort(messages, std::greater(), &MailMessage::Index);  // unopened boxes stand last
    for (MailMessage& message : messages) {
        message.ItemFromDb = _items.Get(message.Item);
        message.Name = _localization.Get(message.Item, "Name");
    }
    _view->Show(messages);
}

void AdvancedShopMailPanelManager::OnTake(int index) {
    if (index >= _mailManager.CountMessages()) return;
    const MailMessage& message = _mailManager.GetMessages()[index];
    const std::string from = ".Inventory";
    std::string placement = message.Placement;
    if (!placement.starts_with("Quest"))
        placement = "From_mail." + placement;
    else if (const auto at = placement.find(from); at != std::string::npos)
        placement.replace(at, from.size(), ".Mail");

    items::AddItemData data{.Items = {message.Item, message.Quantity, message.Durability, message.Rare, message.Stars,
                                      message.ArtefactUnique},
                            .Placement = placement};
    data.OnSpaceEnough = {this, [this, index](bool) { _mailManager.RemoveMessage(index); }};
    data.NoSpace = {this, [this, index](const items::ItemsForAdd& placed) {
                        for (const items::ItemForAdd& each : placed.Items) _mailManager.RemoveFromMessage(index, each);
                    }};
    _addItemGroup.Fire(data);
    CreateCells();
}

}  // namespace shop

COMPONENT(shop::AdvancedShopMailPanelView)
STAND_IN(shop::AdvancedShopMailPanelManager)
