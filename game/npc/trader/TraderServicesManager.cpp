#include "game/npc/trader/TraderServicesManager.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/descriptions/EncyclopediaWindowValue.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/storage/SuperStorage.h"
#include "game/money/coins/CoinsValue.h"
#include "game/npc/trader/BuyDefineManager.h"
#include "game/npc/trader/InventoryForTraderManager.h"
#include "game/npc/trader/RepairArtefactManager.h"
#include "game/npc/trader/TraderPanelView2.h"
#include "game/npc/trader/UiSellContainer.h"
#include "game/player/tabs/RightPanelManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/widgets/PriceButtons.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <cmath>

namespace items {
class EncyclopediaWindowManager;
}

namespace npc {

using Operation = items::ArtefactOperationType;
using Option = items::ArtefactCostOptions;

namespace {

constexpr auto trader = items::ArtefactOperationPlace::Trader;

Option CurrencyOfReroll(const items::Cell& cell) {
    return cell.Stars < 4 ? Option::Soft : cell.Stars < 6 ? Option::Ferrite : Option::Hard;
}

}  // namespace

TraderServicesManager::TraderServicesManager(TraderPanelView2* view, TraderServicesManagerNeeds needs)
    : Extends(view), TraderServicesManagerNeeds(needs) {
    _selection.PutFilter(this, [this](const items::PutFilterData& drop) { return Takes(drop); });
    _selection.OnSelect().Listen(this, &TraderServicesManager::OnSelect);
    _selection.Listen({this, &TraderServicesManager::FollowFind});
}

// A killed game leaves things in the slots.
void TraderServicesManager::Initialize() {
    if (!_view) return;
    for (const TraderSlotsView* slots : {&_view->Shop(), &_view->Break()})
        for (items::Cell& cell : slots->Container().Storage().Cells()) {
            if (!cell.Thing) continue;
            if (!_backpacks.GetInventoryWithBags().Put(cell.Thing->Uid, cell.Quantity, cell.Durability, cell.Rare,
                                                       cell.Stars, cell.ArtefactUnique))
                _mail.PutMessage(shop::MailMessage::Of(cell, "Trader"));
            cell.Reset();
            _dataService.Save();
        }
}

// --- Tabs ---

const std::vector<std::string>& TraderServicesManager::Tabs() {
    static const std::vector<std::string> tabs{"TraderShop", "TraderIdentify", "TraderBreak", "TraderRepair"};
    return tabs;
}

void TraderServicesManager::OpenTab(const std::string& asked) {
    const std::string& tab = std::ranges::count(Tabs(), asked) ? asked : Tabs().front();
    if (tab == _currentTab) return;
    Close();
    _currentTab = tab;
    _view->ListenToItem({this, &TraderServicesManager::OnInfo}, {this, &TraderServicesManager::OnIdentify},
                        {this, &TraderServicesManager::OnReroll}, {this, &TraderServicesManager::OnRepair});
    if (tab == "TraderShop") return OpenSlots(_view->Shop());
    if (tab == "TraderBreak") return OpenSlots(_view->Break());
    tab == "TraderRepair" ? _view->SetRepair(true) : _view->SetIdentifyReroll(true);
    OnSelect(_selection.Selected());
}
void TraderServicesManager::Close() {
    if (std::exchange(_currentTab, "").empty()) return;
    if (_slots) CloseSlots();
    _find = {};
    _view->SetSlots(nullptr);
    _view->SetRepair(false);
    _view->SetIdentifyReroll(false);
    _selection.Deselect();
}
void TraderServicesManager::Listen() {
    if (_currentTab.empty()) return;
    _rightPanel.ActivateButton(_currentTab);
    OnSelect(_selection.Selected());  // the window above may have rolled it anew
}

// --- Prices ---

// 0 where the table tells no price in this currency, or none at all.
int TraderServicesManager::GetPrice(const items::Cell& cell, Operation operation, Option option, int* range) const {
    const auto costs = operation == Operation::Define   ? _costs.GetDefineCosts(cell, trader)
                       : operation == Operation::Repair ? _costs.GetRepairCosts(cell, trader)
                                                        : _costs.GetCosts(cell, trader, operation);
    if (!costs) return 0;
    for (const auto& list : *costs)
        for (const items::ArtefactCost& cost : list)
            if (cost.Option == option) {
                if (range) *range = cost.Range;
                return cost.Cost;
            }
    return 0;
}
TraderServicesManager::Yield TraderServicesManager::GetYield(const items::Cell& cell) const {
    if (_currentTab == "TraderShop") {
        const int coins = GetPrice(cell, Operation::Sell, Option::Soft);
        return {coins, coins, 0};
    }
    Yield yield;
    yield.Min = GetPrice(cell, Operation::Break, Option::Ferrite, &yield.Max);
    yield.Price = GetPrice(cell, Operation::Break, Option::Soft);
    return yield;
}
TraderServicesManager::Yield TraderServicesManager::GetYield() const {
    Yield sum;
    for (const items::Cell* cell : _slots->Container().GetItems()) {
        const Yield each = GetYield(*cell);
        sum.Min += each.Min, sum.Max += each.Max, sum.Price += each.Price;
    }
    return sum;
}

// --- Several at once: sold, or broken up ---

void TraderServicesManager::OpenSlots(TraderSlotsView& slots) {
    _slots = &slots;
    _view->SetSlots(&slots);
    items::IStorage& storage = slots.Container().Storage();
    _selection.Register({&storage});
    _selection.Listen({this, &TraderServicesManager::RefreshSlots});
    storage.Listen({this, &TraderServicesManager::RefreshSlots});
    slots.Container().Listen({this, &TraderServicesManager::OnSlotClick}, {this, &TraderServicesManager::OnSlotDrag},
                             &_dragItem);
    slots.Button().Listen(this, &TraderServicesManager::OnSlotsButton);
    RefreshSlots();
}
void TraderServicesManager::CloseSlots() {
    UiSellContainer& container = _slots->Container();
    items::IStorage& storage = container.Storage();
    storage.Unlisten({this, &TraderServicesManager::RefreshSlots});
    _selection.Unlisten({this, &TraderServicesManager::RefreshSlots});
    _selection.Unregister({&storage});
    container.Unlisten();
    _slots = nullptr;
    if (container.GetItems().empty()) return;
    for (int i = 0; i < UiSellContainer::SLOTS; ++i) _inventory.GiveBack(storage.At(i), container.GetItemSource(i));
    storage.Fire();
    _dataService.Save();
    _itemsRefresh.Fire();
}
void TraderServicesManager::RefreshSlots() {
    const Yield yield = GetYield();
    _slots->Container().Refresh();
    const items::Cell* picked = _selection.Selected();
    const bool isPicked = picked && picked->Thing && GetYield(*picked).Max > 0;  // the button puts it there
    _slots->SetValue(yield.Min, yield.Max, yield.Price, yield.Max > 0 || isPicked);
}

// Who has picked a thing may as well click where it is to lie.
void TraderServicesManager::OnSlotClick(int index, items::IStorage& storage) {
    const items::Cell* picked = _selection.Selected();
    const bool isForHere = picked && picked->Thing && &_selection.SelectedContainer()->Storage() != &storage;
    if (isForHere && storage.At(index).IsEmpty()) return OnSlotDrag(index, storage);
    _selection.OnClick(index, storage);
}
void TraderServicesManager::OnSlotDrag(int index, items::IStorage& storage) {
    const items::CellContainer* from = _selection.SelectedContainer();
    if (!from) return;
    const int fromIndex = _selection.GetIndex();
    UiSellContainer& slots = _slots->Container();
    if (&from->Storage() != &storage) index = slots.GetIndex();
    if (index < 0) return;  // they are full
    const auto* joined = dynamic_cast<const items::SuperStorage*>(&from->Storage());
    const std::string source = joined ? joined->ExactUid(fromIndex) : from->Storage().Uid();
    // Before it lies there: the slots close their gaps with it.
    slots.SetItemSource(index, source, fromIndex);
    _selection.OnDrag(index, storage);
}
// The slots take only finds that the open tab pays for, also in exchange for what leaves a slot.
bool TraderServicesManager::Takes(const items::PutFilterData& drop) const {
    if (!_slots) return true;
    items::IStorage &slots = _slots->Container().Storage(), &from = drop.ContainerFrom.Storage();
    const bool isIn = &drop.ContainerTo.Storage() == &slots, isOut = &from == &slots;
    if (isIn == isOut) return true;
    const items::Cell& comes = isIn ? from.At(drop.IndexFrom) : drop.Cell;
    if (!comes.Thing) return isOut;
    return items::ArtefactsFromTables::IsArtefact(*comes.Thing) && GetYield(comes).Max > 0;
}

void TraderServicesManager::OnSlotsButton() {
    const Yield yield = GetYield();
    if (yield.Max <= 0) return OnSlotClick(0, _slots->Container().Storage());  // first he sees what it brings
    items::Cell& first = *_slots->Container().GetItems().front();
    ArtefactOffer offer{.Find = ShownFind(first), .Placement = "Vendor.Break"};
    offer.Price.Soft = yield.Price;
    offer.OnPaid = {this, [this, yield] { Trade(yield); }};
    _payment.Pay(Option::Soft, std::move(offer));
}
void TraderServicesManager::Trade(const Yield& yield) {
    const bool isSale = _currentTab == "TraderShop";
    for (items::Cell* cell : _slots->Container().GetItems()) {
        isSale ? _analytics.ArtefactSell(trader, cell->Rare, cell->Stars)
               : _analytics.ArtefactRecycle(trader, cell->Rare, cell->Stars);
        _statisticsAdd.Fire("remove.item." + cell->Thing->Uid.Uid, 1);
        if (cell->ArtefactUnique) _artefacts.RemoveArtefact(*cell);
        cell->Reset();
    }
    _coinsAdd.Fire({.Type = isSale ? money::CoinsType::Soft : money::CoinsType::Ferrite,
                    .Quantity = _random.IntUpTo(yield.Min, yield.Max),
                    .Placement = isSale ? "Vendor.Sell" : "Vendor.Break"});
    _slots->Container().Storage().Fire();
    _dataService.Save();
    _selection.Refresh();
}

// --- One at a time: identified, rolled anew, or mended ---

void TraderServicesManager::OnSelect(items::Cell* cell) {
    if (_currentTab.empty() || _slots) return;
    _find = cell && cell->Thing ? ShownFind(*cell) : ShownFind();
    ShowItem();
}
void TraderServicesManager::FollowFind() {
    items::Cell* cell = _selection.Selected();
    if (cell && cell->Thing && !_find.Get()) OnSelect(cell);
}
void TraderServicesManager::ShowItem() {
    items::Cell* cell = _find.Get();
    if (_currentTab == "TraderRepair") return _view->ShowRepair(cell, cell ? GetRepairCost(*cell) : 0);
    if (cell && !cell->Rare) cell = nullptr;  // nothing is hidden in a plain thing
    const items::ArtefactValue* artefact = cell ? _artefacts.Get(cell->ArtefactUnique) : nullptr;
    _view->ShowIdentify(cell, cell && !artefact ? GetPrice(*cell, Operation::Define, Option::Soft) : 0,
                        artefact ? &artefact->Parameters : nullptr);
    if (!artefact) return;
    const Option currency = CurrencyOfReroll(*cell);
    _view->ShowReroll(GetPrice(*cell, Operation::Reroll, currency), ArtefactPayment::CurrencyOf(currency));
}

ArtefactOffer TraderServicesManager::Offer(Option by, int cost, const char* placement,
                                           engine::Callback<> onPaid) const {
    ArtefactOffer offer{.Find = _find, .Placement = placement, .OnPaid = std::move(onPaid)};
    offer.Price.In(by) = cost;
    return offer;
}
void TraderServicesManager::OnIdentify() {
    items::Cell* cell = _find.Get();
    if (!cell || !cell->Rare || cell->ArtefactUnique) return;
    _payment.Pay(Option::Soft, Offer(Option::Soft, GetPrice(*cell, Operation::Define, Option::Soft), "Vendor.Identify",
                                     {this, [this, cell] {
                                          _define.OnDefine(*cell, trader);
                                          OnSelect(cell);
                                      }}));
}
void TraderServicesManager::OnReroll() {
    items::Cell* cell = _find.Get();
    if (!cell || !_artefacts.Get(cell->ArtefactUnique)) return;
    const Option by = CurrencyOfReroll(*cell);
    _payment.Pay(by, Offer(by, GetPrice(*cell, Operation::Reroll, by), "Vendor.Reroll", {this, [this, cell] {
                                                                                             _define.OnReroll(*cell,
                                                                                                              trader);
                                                                                             OnSelect(cell);
                                                                                         }}));
}

int TraderServicesManager::GetRepairCost(const items::Cell& cell) const {
    const int whole = cell.Thing->Durability, cost = GetPrice(cell, Operation::Repair, Option::Ferrite);
    if (cell.Durability == whole || whole == 0) return cell.Durability == whole ? 0 : cost;
    const float worn = std::max(1 - static_cast<float>(cell.Durability) / static_cast<float>(whole), 0.f);
    const int share = static_cast<int>(std::nearbyint(worn * static_cast<float>(cost)));
    return std::max(share, std::min(cost, 1));  // only the day's free mending costs nothing
}
void TraderServicesManager::OnRepair() {
    items::Cell* cell = _find.Get();
    if (!cell || cell->Durability == cell->Thing->Durability) return;
    const int cost = GetRepairCost(*cell);
    _payment.Pay(Option::Ferrite, Offer(Option::Ferrite, cost, "Vendor.Repair", {this, [this, cost, cell] {
                                                                                     if (!cost) _costs.SetFreeRepair();
                                                                                     _repair.OnRepair(*cell, trader);
                                                                                     _selection.Deselect();
                                                                                     OnSelect(nullptr);
                                                                                 }}));
}
void TraderServicesManager::OnInfo() {
    if (const items::Cell* cell = _find.Get())
        _windows.Window<items::EncyclopediaWindowManager, items::EncyclopediaWindowValue>().Fire(
            {.Item = cell->Thing, .ArtefactUnique = cell->ArtefactUnique, .Rare = cell->Rare, .Stars = cell->Stars});
}

}  // namespace npc

SERVICE(npc::TraderServicesManager)
