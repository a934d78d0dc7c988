#include "game/shop/mail/AdvancedShopMailPanelManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/RubricsState.h"

#include <algorithm>

namespace shop {
namespace {

bool IsMessageInFilter(AdvancedShopFilterName filter, items::ThingClass kind) {
    using enum items::ThingClass;
    switch (filter) {
        case AdvancedShopFilterName::Weapon:
            return kind == Weapon || kind == LongrangedWeapon || kind == ThrowingWeapon;
        case AdvancedShopFilterName::Equipment:
            return kind == Hat || kind == Cape || kind == Pants || kind == Boots || kind == Backpack;
        case AdvancedShopFilterName::Consumables:
            return kind == Consumable;
        case AdvancedShopFilterName::Resources:
            return kind == Resources || kind == Fuel;
        default:
            return true;
    }
}

}  // namespace

void AdvancedShopMailPanelManager::Listen() {
    CreateCells();
    _view->Listen({this, &AdvancedShopMailPanelManager::OnTake},
                  {this,
                   [this](const std::string& filter) {
                       engine::Parse(filter, _currentFilter);
                       ApplyCurrentFilter();
                   }},
                  {this, [this] { CloseSelf(); }});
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
    ApplyCurrentFilter();
}
void AdvancedShopMailPanelManager::ApplyCurrentFilter() {
    _view->ShowFilter(_currentFilter);
    const std::vector<MailMessage>& messages = _mailManager.GetMessages();
    for (std::size_t i = 0; i < messages.size(); ++i)
        _view->ShowCell(static_cast<int>(i), IsMessageInFilter(_currentFilter, messages[i].ItemFromDb->Kind));
}

void AdvancedShopMailPanelManager::OnTake(int index) {
    if (index >= _mailManager.CountMessages()) return;
    const MailMessage& message = _mailManager.GetMessages()[index];
    // A box stays here until it is opened.
    if (message.ItemFromDb->Kind == items::ThingClass::SuperBox)
        return _windows.Window<SuperboxManagerBase, SuperboxWindowValue>().Fire({message.Item, TypeSuperbox::Free});
    if (message.ItemFromDb->Kind == items::ThingClass::LootBox)
        return _lootBoxesBuyer.OpenFreeLootBox(message.Item, "mail");
    TakeOrdinaryItem(index);
}
void AdvancedShopMailPanelManager::TakeOrdinaryItem(int index) {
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

SERVICE(shop::AdvancedShopMailPanelManager)
TRAIT(shop::AdvancedShopMailPanelManager, ui::RequiredPauseSettings())
