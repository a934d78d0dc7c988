#include "game/shop/mail/AdvancedShopMailPanelManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/table/Item.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/mail/MailTaker.h"
#include "game/shop/rubrics/RubricsState.h"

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
    _view->CreateCells(_taker.Messages());
    ApplyCurrentFilter();
}
void AdvancedShopMailPanelManager::ApplyCurrentFilter() {
    _view->ShowFilter(_currentFilter);
    const std::vector<MailMessage>& messages = _mailManager.GetMessages();
    for (std::size_t i = 0; i < messages.size(); ++i)
        _view->ShowCell(static_cast<int>(i), IsMessageInFilter(_currentFilter, messages[i].ItemFromDb->Kind));
}

void AdvancedShopMailPanelManager::OnTake(int index) {
    const bool isAllTaken = _taker.Take(index);
    CreateCells();
    if (!isAllTaken) _view->ShowInventoryFull(index);
}

}  // namespace shop

SERVICE(shop::AdvancedShopMailPanelManager)
TRAIT(shop::AdvancedShopMailPanelManager, ui::RequiredPauseSettings())
