#include "game/shop/mail/AdvancedShopMailPanelManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/shop/mail/AdvancedShopMailPanelView.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/RubricsState.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace shop {

void AdvancedShopMailPanelManager::Listen() {
    CreateCells();
    _view->Listen({this, &AdvancedShopMailPanelManager::OnTake},
                  {this, [this] { _windows.Close<AdvancedShopMailPanelManager>(); }});
    _statisticsAdd.Fire("mail.panel.open", 1);
    _mailManager.SetAllShowed();
    _rubricsState.AttentionRequired.Fire();  // the tabs count anew
}

void AdvancedShopMailPanelManager::CreateCells() {
    std::vector<MailMessage>& messages = _mailManager.GetMessages();
    std::ranges::stable_sort(messages, std::greater(), &MailMessage::Index);  // unopened boxes stand last
    for (MailMessage& message : messages) {
        message.ItemFromDb = _items.Get(message.Item);
        message.Name = _localization.Get(message.Item, "Name");
    }
    _view->CreateCells(messages);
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
    bool isAllTaken = false;
    data.OnSpaceEnough = {this, [&](bool) {
                              isAllTaken = true;
                              _mailManager.RemoveMessage(index);
                          }};
    data.NoSpace = {this, [this, index](const items::ItemsForAdd& placed) {
                        for (const items::ItemForAdd& each : placed.Items) _mailManager.RemoveFromMessage(index, each);
                    }};
    _addItemGroup.Fire(data);
    CreateCells();
    if (!isAllTaken) _view->ShowInventoryFull(index);
}

}  // namespace shop

STAND_IN(shop::AdvancedShopMailPanelManager)
