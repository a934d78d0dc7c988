#include "game/npc/trader/ArtefactsRerollWindowManager.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/artefacts/IArtefactShower.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/artefacts/ParameterInfoView.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/npc/trader/ArtefactsPopupManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/PriceButtons.h"

namespace npc {

using Option = items::ArtefactCostOptions;

// --- What it looks like ---

void UIButtonDifferentCurrency::SetCost(Option currency, int cost) {
    _cost->SetText(ui::UISimpleTogglableCurrencyButton::GetCost(cost));
    const char* icon = currency == Option::Hard      ? "Coin_fot_icon"
                       : currency == Option::Soft    ? "Coin_for_soft"
                       : currency == Option::Ferrite ? "ferrite_icon"
                                                     : "";
    ui::UISupport::SetSprite(_currencyIcon.Get(), icon);
}

void ArtefactsRerollWindowView::Listen(engine::Callback<Option> onPay, engine::Callback<> onSell,
                                       engine::Callback<> onClose) {
    for (const auto& [button, by] : {std::pair(_buyHardButton, Option::Hard),
                                     {_buySoftButton, Option::Soft},
                                     {_buyFerriteButton, Option::Ferrite},
                                     {_buyVideoButton, Option::Video}})
        button->Listen({this, [onPay, by = by] { onPay(by); }});
    _sellButton->Button().Listen(std::move(onSell));
    _takeButton->Listen(onClose);
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void ArtefactsRerollWindowView::Unlisten() {
    for (const auto& button :
         {_buyHardButton, _buySoftButton, _buyFerriteButton, _buyVideoButton, _takeButton, _closeButton})
        button->Unlisten();
    _sellButton->Button().Unlisten();
}
void ArtefactsRerollWindowView::Set(const ArtefactPrice& price, const std::string& watched) {
    _buyHardButton->Object().SetActive(price.Hard > 0);
    _buySoftButton->Object().SetActive(price.Soft > 0);
    _buyFerriteButton->Object().SetActive(price.Ferrite > 0);
    _buyVideoButton->Object().SetActive(price.Video > 0);
    _costText->SetText(engine::ToText(price.Hard));
    _costSoftText->SetText(ui::UISimpleTogglableCurrencyButton::GetCost(price.Soft));
    _costFerriteText->SetText(engine::ToText(price.Ferrite));
    _videoWatchText->SetText(watched);
}
void ArtefactsRerollWindowView::SetCell(const items::Cell& cell, const std::string& name) {
    constexpr double untilButtons = 1.5;  // seconds
    ui::UISupport::SetSprite(_itemIcon.Get(), cell.Thing->Icon);
    _rareView->Show(cell.Rare);
    _nameItemText->SetText(name);
    _animator->Set("Star_Variant", cell.Stars - 1);
    _animator->Fire("Trigger_Star");
    _buttons.Cancel();
    _buttons = GetWorld().Get<engine::Later>().In(
        this, untilButtons, [this] { _animator->Fire("Trigger_Button"); }, engine::Timing::Real);
}
void ArtefactsRerollWindowView::SetArtefactParameters(const std::vector<items::WindowView>& rows, bool isCompared) {
    using View = items::ParameterInfoViewForReroll;
    for (std::size_t i = 0; i < _parameterViews.size(); ++i) {
        View& view = *_parameterViews[i];
        view.Object().SetActive(i < rows.size());
        if (i >= rows.size()) continue;
        items::WindowView row = rows[i];
        row.AddValue.clear();
        view.Set(row);
        const int grown = isCompared ? row.NewValue - row.OldValue : 0;
        view.SetUpDown(grown > 0 ? View::UpDownTypes::Up : grown < 0 ? View::UpDownTypes::Down : View::UpDownTypes::No);
        if (isCompared) view.SetWithCount(row.OldValue, row.NewValue);
    }
}
void ArtefactsRerollWindowView::SetFirstButtonSell(Option currency, int quantity) {
    _sellButton->SetCost(currency, quantity);
    _sellButton->Object().SetActive(false);
}

// --- What it does ---

void ArtefactsRerollWindowManager::Open(RerollWindowValue value) {
    _value = std::move(value);
    const items::Cell& cell = *_value.Cell;
    const std::string& item = cell.Thing->Uid.Uid;
    _offer = {.Find = ShownFind(*_value.Cell),
              .Price = ArtefactPrice::Of(_costs.GetCosts(cell, _value.PlaceFrom, items::ArtefactOperationType::Reroll))
                           .value_or(ArtefactPrice()),
              .Placement = engine::Format("artefact.after_define.{0}.{1}", engine::ToText(_value.PlaceFrom), item),
              .WatchKey = engine::Format("{0}.{1}.{2}", item, cell.Rare, cell.Stars),
              .OnWatched = {this, &ArtefactsRerollWindowManager::SetView}};
    auto sale = _costs.GetCosts(cell, _value.PlaceFrom, items::ArtefactOperationType::Sell);
    if (const items::ArtefactCost* price = GetSellPrice(sale)) _view->SetFirstButtonSell(price->Option, price->Cost);
}
void ArtefactsRerollWindowManager::Listen() {
    _view->Listen({this, &ArtefactsRerollWindowManager::OnPay}, {this, &ArtefactsRerollWindowManager::OnSell},
                  {this, [this] { CloseSelf(); }});
}
void ArtefactsRerollWindowManager::Show() {
    Extends::Show();
    SetView();
}
void ArtefactsRerollWindowManager::SetView() {
    const items::Cell* cell = _offer.Find.Get();
    if (!cell) return CloseSelf();
    _view->Set(_offer.Price, WatchText(_localization, _payment.Watched(_offer.WatchKey), _offer.Price.Video));
    _view->SetCell(*cell, _localization.Get(cell->Thing->Uid.Uid, "Name"));
    const int unique = cell->ArtefactUnique;
    const bool isCompared = _artefacts.GetBeforeReroll(unique);
    _view->SetArtefactParameters(
        isCompared ? _artefactShower.GetCompareWithPreviousInfo(unique) : _artefactShower.GetArtefactInfo(unique),
        isCompared);
}

void ArtefactsRerollWindowManager::OnPay(Option by) {
    _offer.OnPaid = {this, [this, onBuy = _value.OnBuy] {
                         CloseSelf();
                         onBuy();
                     }};
    _payment.Pay(by, _offer);
}

// --- Its sale ---

const items::ArtefactCost* ArtefactsRerollWindowManager::GetSellPrice(
    items::ArtefactCostsDataService::Costs& costs) const {
    if (!costs || costs->empty()) return nullptr;
    const auto& list = costs->front().empty() ? costs->back() : costs->front();
    return list.empty() ? nullptr : &list.front();
}
void ArtefactsRerollWindowManager::OnSell() {
    items::Cell* cell = _offer.Find.Get();
    auto costs = cell ? _costs.GetCosts(*cell, _value.PlaceFrom, items::ArtefactOperationType::Sell) : std::nullopt;
    const items::ArtefactCost* price = GetSellPrice(costs);
    if (!price) return;
    _artefacts.RemoveArtefact(*cell);
    cell->Reset();
    items::AddItemData coins(items::ItemsForAdd(
        {{.Uid = items::ArtefactCostsDataService::GetCurrencyItem(price->Option), .Quantity = price->Cost}}));
    _addItemGroup.Fire(coins);
    _dataService.Save();
    CloseSelf();
}

}  // namespace npc

COMPONENT(npc::UIButtonDifferentCurrency)
COMPONENT(npc::ArtefactsRerollWindowView)
SERVICE(npc::ArtefactsRerollWindowManager)
TRAIT(npc::ArtefactsRerollWindowManager, ui::RequiredPauseSettings())
