#include "game/offers/dormant/NewYear.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/tables/Table.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {
class CraftMainWindowManager;
}

namespace offers {

using enum NewYearItems;

// --- The garland ---

NewYearSkinInitializer::NewYearSkinInitializer(
    const app::SavedRecord<PurchasedNewYearItems, "purchased.newyear.items">& bought) {
    NewYearSkin = bought->Items.at(static_cast<int>(Skin));
}
void NewYearConstructionChanger::Awake() {
    if (_ordinary) _ordinary->SetActive(!*NewYearSkinInitializer::NewYearSkin);
    if (_newYear) _newYear->SetActive(*NewYearSkinInitializer::NewYearSkin);
}

// --- The fair ---

void NewYearWindowView::Listen(engine::Callback<NewYearItems> onButton, engine::Callback<int> onInfo,
                               engine::Callback<> onClose) {
    for (int i = 0; i < static_cast<int>(_buttons.size()); ++i)
        _buttons[i]->Listen({this, [onButton, i] { onButton(static_cast<NewYearItems>(i)); }});
    for (int i = 0; i < static_cast<int>(_infos.size()); ++i) _infos[i]->Listen(onInfo, i + 1);
    ListenNo(std::move(onClose));
}
void NewYearWindowView::SetPurchased(const std::vector<bool>& items) {
    for (std::size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i]->Object().SetActive(!items.at(i));
        if (_purchased.at(i)) _purchased[i]->SetActive(items[i]);
    }
}
void NewYearWindowView::SetTexts(const std::string& timeLeft, int skinPrice, int hookPrice) {
    _time->SetText(timeLeft);
    _prices.at(0)->SetText(engine::ToText(skinPrice));
    _prices.at(1)->SetText(engine::ToText(hookPrice));
}

std::string NewYearWindowManager::TimeLeft() const {
    static constexpr engine::Date EndDate{.Year = 2019, .Month = 1, .Day = 21};
    const std::int64_t minutes = (EndDate.Ticks() - _clock.LocalTicks()) / engine::Date::TicksPerSecond / 60;
    const auto part = [this](std::int64_t count, const char* unit) {
        return std::to_string(count) + " " + _localization.Get("Time", unit);
    };
    return part(minutes / 60 / 24, "D") + " " + part(minutes / 60 % 24, "H") + " " + part(minutes % 60, "M");
}
void NewYearWindowManager::Show() {
    _view->SetTexts(TimeLeft(), _settings.CostButton2, _settings.CostButton3);
    _view->SetPurchased(_bought->Items);
    Extends::Show();
}
void NewYearWindowManager::Listen() {
    _view->Listen({this, &NewYearWindowManager::OnButton},
                  {this, [this](int index) { _windows.Window<NewYearInfoWindowManager, int>().Fire(index); }},
                  {this, [this] { CloseSelf(); }});
}

void NewYearWindowManager::OnButton(NewYearItems item) {
    if (item == Skin) return Buy(item, _settings.CostButton2, "buy_newyear_garland");
    if (item == Hook) return Buy(item, _settings.CostButton3, "buy_newyear_hook");
    CloseSelf();
    _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({.TabSwitch = "NewYear"});
}
void NewYearWindowManager::Buy(NewYearItems item, int price, const std::string& placement) {
    _tryRemoveItems.Fire({.Ingredients = {{.Thing = _settings.UidItem, .Amount = price}},
                          .OnEnough = {this, [this, item, price, placement] { OnPaid(item, price, placement); }},
                          .Placement = placement});
}
void NewYearWindowManager::OnPaid(NewYearItems item, int price, const std::string& placement) {
    std::vector<bool>::reference isBought = _bought->Items.at(static_cast<int>(item));
    if (isBought) return;
    isBought = true;
    _bought.Save();
    _removeItem.Fire(_settings.UidItem, price, placement);
    if (item == Skin) {
        NewYearSkinInitializer::NewYearSkin = true;
    } else {
        items::AddItemData hook{
            .Items = {"ChristmasHook", 1}, .Placement = "newyear_hook", .IfNotEnoughPlaceThenSendToMail = true};
        _addItemGroup.Fire(hook);
    }
    _view->SetPurchased(_bought->Items);
    _analytics.NewYearPurchases(item);
}

// --- What it explains ---

void NewYearInfoWindowView::ShowEntry(int index) {
    for (int i = 0; i < static_cast<int>(_entries.size()); ++i) _entries[i]->SetActive(i + 1 == index);
}
void NewYearInfoWindowManager::Listen() {
    _view->ShowEntry(_index);
    _view->ListenNo({this, [this] { CloseSelf(); }});
}

// --- More of what is paid with ---

void NewYearItemPurchaseView::Set(const std::vector<items::Ingredient>& things, const std::vector<std::string>& costs,
                                  const items::Items& table) {
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Show(i < things.size());
        if (i < things.size()) _cells[i]->Set(*table.Get(things[i].Thing), things[i].Amount);
    }
    for (std::size_t i = 0; i < _prices.size() && i < costs.size(); ++i) _prices[i]->SetText(costs[i]);
}
void NewYearItemPurchaseView::Listen(engine::Callback<int> onButton, engine::Callback<> onClose) {
    for (int i = 0; i < static_cast<int>(_buttons.size()); ++i) _buttons[i]->Listen(onButton, i);
    ListenNo(std::move(onClose));
}
void NewYearItemPurchaseManager::Listen() {
    _view->Set(_value.Items, _value.Costs, _items);
    _view->Listen({this,
                   [this](int index) {
                       const auto onButtons = _value.OnButtons;
                       CloseSelf();
                       onButtons(index);
                   }},
                  {this, [this] { CloseSelf(); }});
}

}  // namespace offers

COMPONENT(offers::NewYearConstructionChanger)
COMPONENT(offers::NewYearWindowView)
COMPONENT(offers::NewYearInfoWindowView)
COMPONENT(offers::NewYearItemPurchaseView)
SERVICE(offers::NewYearSkinInitializer)
SERVICE(offers::NewYearWindowManager)
SERVICE(offers::NewYearInfoWindowManager)
SERVICE(offers::NewYearItemPurchaseManager)
TABLE(offers::NewYearSettings, "NewYearSettings")
