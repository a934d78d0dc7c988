#include "game/items/dormant/InventoryTabOpenManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/tabs/AddInventory.h"
#include "game/items/tabs/InventoryTabSwitcherManager.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

class NotEnoughSpacePopupManager;

void InventoryTabOpenWindow::Listen(engine::Callback<> onBuy, engine::Callback<> onClose) {
    _buyButton->Listen(std::move(onBuy));
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void InventoryTabOpenWindow::Unlisten() { _buyButton->Unlisten(), _closeButton->Unlisten(); }
void InventoryTabOpenWindow::SetCost(int cost) { _cost->SetText(engine::ToText(cost)); }

void InventoryTabOpenManager::Open(InventoryTabOpenValue value) {
    _value = std::move(value);
    _view->SetCost(_value.Cost);
}
void InventoryTabOpenManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(), _value.OnBuy(); }}, {this, [this] { CloseSelf(); }});
}

// --- Who opens it ---

AddInventoryOffer::AddInventoryOffer(AddInventoryOfferNeeds needs, OpenWindow offer)
    : AddInventoryOfferNeeds(std::move(needs)), _offer(std::move(offer)) {
    _tabs.ListenClosedTab({this, &AddInventoryOffer::BuyAddInventory});
}

bool AddInventoryOffer::OwnsBackpack() const {
    for (const char* backpack : {"StartBackpack", "BigBackpack"})
        if (_playerBackpacks.GetLargeBackpack().Count(ThingType(backpack)) ||
            _playerBackpacks.GetBeltStorage().Find(ThingType(backpack)) ||
            _playerBackpacks.GetEquipmentStorage().Find(ThingType(backpack)))
            return true;
    return false;
}

bool AddInventoryOffer::CheckShowOffer(const std::string& place, const engine::Callback<>& noSpace) {
    _alertsShow.Fire("InventoryFull");
    if (!OwnsBackpack()) return ShowBackpack(place, noSpace);
    const bool isPagesTurn = (*_shown)++ % 2 == 0;
    _shown.Save();
    if (!isPagesTurn || _pages.CurrentLevel() != 1) return ShowBackpack(place, noSpace);
    BuyAddInventory();
    return true;
}
bool AddInventoryOffer::ShowBackpack(const std::string& place, const engine::Callback<>& noSpace) {
    const bool isLeaving = place == "ExitIsland";
    IStorage* selected = _playerBackpacks.SelectedBackpack();
    const std::string worn = selected ? selected->Uid() : "";
    if (worn.empty() && !OwnsBackpack() && !isLeaving && !quests::QuestsChecker::IsQuestCompleted("StartBackpack")) {
        _statisticsAdd.Fire("no.space.inventory", 1);
        const engine::Callback<> goOn(this, [this, noSpace] {
            _statisticsAdd.Fire("craft.open.from.noEnoughSpace", 1);
            noSpace();
        });
        _windows.Window<NotEnoughSpacePopupManager, std::vector<engine::Callback<>>>().Fire({{}, goOn});
        return true;
    }
    const int frequency = isLeaving ? 1 : 3, before = (*_opened)++;
    _opened.Save();
    const bool isOffered = worn != "CoolBackpack" && (before - 1) % frequency == 0;
    if (isOffered) _statisticsAdd.Fire("big.backpack.offer", 1);
    noSpace();
    return isOffered;
}

void AddInventoryOffer::BuyAddInventory() {
    constexpr int cost = 50;
    if (_pages.CurrentLevel() != 1) return;
    _offer.Fire({.Cost = cost, .OnBuy = {this, [this] {
                                             _pages.AddInventoryLevel();
                                             _tabs.Refresh();
                                         }}});
}

}  // namespace items

COMPONENT(items::InventoryTabOpenWindow)
SERVICE(items::InventoryTabOpenManager)
SERVICE(items::AddInventoryOffer)
