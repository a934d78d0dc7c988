#include "game/shop/mail/MailTaker.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailManager.h"

#include <algorithm>

namespace shop {

std::vector<MailMessage>& MailTaker::Messages() {
    std::vector<MailMessage>& messages = _mailManager.GetMessages();
    std::ranges::stable_sort(messages, std::greater(), &MailMessage::Index);
    for (MailMessage& message : messages) {
        message.ItemFromDb = _items.Get(message.Item);
        message.Name = _localization.Get(message.Item, "Name");
    }
    return messages;
}

bool MailTaker::Take(int index) {
    if (index >= _mailManager.CountMessages()) return true;
    const MailMessage& message = _mailManager.GetMessages()[index];
    // A box stays here until it is opened.
    if (message.ItemFromDb->Kind == items::ThingClass::SuperBox)
        _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({message.Item, TypeSuperbox::Free});
    else if (message.ItemFromDb->Kind == items::ThingClass::LootBox)
        _lootBoxesBuyer.OpenFreeLootBox(message.Item, "mail");
    else
        return TakeOrdinaryItem(index);
    return true;
}
bool MailTaker::TakeOrdinaryItem(int index) {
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
    return isAllTaken;
}

}  // namespace shop

SERVICE(shop::MailTaker)
