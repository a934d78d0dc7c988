/*
 * Connects the window of a cooking queue with its rules, payments, quests and adverts. Attach
 * turns the rules to the current station, Listen connects the buttons, and Tick redraws about once
 * a second through Refresh, which first lets the queue catch up. Cooking, buying a cell,
 * cancelling and speeding up can wait for an answer from another window. By then the recipe may be
 * done or another station open, so the answers check the state again before they change anything.
 */
#include "game/stations/sequence/SequenceStationPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/input/Touches.h"
#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/craft/station/AvailabilityStationRecipe.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/markers/stations/StationClose.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/effects/WindowView.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/stations/model/QuestStationsHelper.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/processes/ProcessesWindowsStarter.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/sequence/SequenceStationPanel.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace items {
class VideoOrDublonsExtendedManager;
}

namespace stations {

class CancelProductionWindowManager;
class SpeedUpPopupManager;

using State = SequenceStationCellState;

// What one watched video takes off the remaining time. The text 5:00 in OnSpeedUp spells out the
// same span and has to change along with it.
static constexpr int SecondsForVideo = 300;
static constexpr const char* FirstFire = "Campfire";  // the quest in which only the main cell cooks

SequenceStationPanelManager::SequenceStationPanelManager(SequenceStationPanel* view,
                                                         SequenceStationPanelManagerNeeds needs)
    : Extends(view),
      SequenceStationPanelManagerNeeds(needs),
      _cellPurchase(_windows.Window<items::VideoOrDublonsExtendedManager, items::VideoOrDublonsExtendedValue>()),
      _cancelQuestion(_windows.Window<CancelProductionWindowManager, CancelProductionWindowValue>()),
      _speedUp(_windows.Window<SpeedUpPopupManager, SpeedUpPopupData>()) {}

// --- Open and closed ---

void SequenceStationPanelManager::Attach(engine::Transform& parent) {
    // Set before the base attaches the view, because Listen does nothing without a station.
    _instance = _stationManager.Current;
    // The previous station isn't kept: the rules stay with this one while the window is used, and
    // a SequenceVisit elsewhere returns to it.
    _manager.Init(*_instance);
    _manager.ListenOnChangeRecipe({this, &SequenceStationPanelManager::SetRecipe});
    Extends::Attach(parent);
    if (_isOpenWindow) Refresh();  // it was away while the station was improved
}
void SequenceStationPanelManager::Listen() {
    if (!_instance) return;
    _view->Listen({.OnStartCook = {this, &SequenceStationPanelManager::OnStartCook},
                   .OnBuyCell = {this, &SequenceStationPanelManager::OnBuyCell},
                   .OnSpeedUp = {this, &SequenceStationPanelManager::OnSpeedUp},
                   .OnCellClick = {this, &SequenceStationPanelManager::OnCellClick}});
    _isOpenWindow = true;
    _questStationsHelper.OpenStation(_instance->Name());
    Refresh();
}
void SequenceStationPanelManager::Unlisten() {
    Extends::Unlisten();
    _isOpenWindow = false;
    _stationClose.Fire();
}
void SequenceStationPanelManager::Tick() {
    // Counted from the last redraw: after one at 10.0 the next comes at 11.0 or later. A long
    // frame leads to one redraw, not to several in a row.
    if (!_isOpenWindow || _clock.Game() < _lastTime + 1) return;
    _lastTime = _clock.Game();
    Refresh();
}

// --- The chosen recipe ---

void SequenceStationPanelManager::SetRecipe(const StationRecipe* recipe) {
    ShowRecipe(recipe);
    if (_instance && _manager.IsMyRecipe(recipe))
        _questStationsHelper.OpenRecipe(recipe->Uid);
    else
        _questStationsHelper.ResetRecipe();
}
void SequenceStationPanelManager::ShowRecipe(const StationRecipe* recipe) const {
    // IsMyRecipe is false for null, so everything below may dereference the recipe.
    if (!_instance || !_manager.IsMyRecipe(recipe)) return _view->ResetRecipe();
    const int seconds = engine::ToInt(GetCoef(*recipe) * static_cast<float>(recipe->Duration));
    // A copy, since the type is changed for display and the recipe in the table must keep its own.
    StationRecipe shown = *recipe;
    if (IsFree(*recipe)) shown.RecipeType = StationRecipe::Type::Free;
    _view->SetRecipe(shown, _backpacksManager.GetForWork(), seconds,
                     _effectsData.GetWindowView(recipe->Result.front().Thing.Uid));
    const craft::RecipeCloseReason reason = GetCloseReason(*recipe);
    _view->SetRecipeOpen(reason, reason == craft::RecipeCloseReason::NotEnoughPlayerLevel
                                     ? _localization.GetText("Prohibit.StationRecipe", recipe->PlayerLevel)
                                     : "");
    _view->SetLack(GetLack(*recipe));
}
// During that quest a product which is done but not yet taken blocks the next one as well, not
// just one that cooks.
bool SequenceStationPanelManager::MustWait() const {
    return _manager.GetMainCellState() != State::Empty && quests::QuestsChecker::IsQuestRun(FirstFire);
}
// The first obstacle wins, and an empty text means that cooking can begin. Lack of a place comes
// before lack of ingredients, as gathering them wouldn't help yet.
std::string SequenceStationPanelManager::GetLack(const StationRecipe& recipe) const {
    if (MustWait()) return _localization.Get("Station.OneByOne");
    if (_manager.IsNoFreeCells()) return _localization.Get("Station.LacksPlace");
    if (IsFree(recipe) || _backpacksManager.GetForWork().HasAll(recipe.Consume)) return "";
    // A gift that gets here isn't free because the main cell is busy. The player is told to wait
    // for it rather than to gather ingredients he won't need then.
    return _localization.Get(IsGift(recipe) ? "Station.OneByOne" : _backpacksManager.LackText(recipe.Consume));
}
craft::RecipeCloseReason SequenceStationPanelManager::GetCloseReason(const StationRecipe& recipe) const {
    using enum craft::RecipeCloseReason;
    const auto reasons = _availability.GetReasonsRecipeBlocked(*_instance, recipe);
    // The order of this list is the order of importance: if both the player's and the station's
    // level are too low, the player's is named. Reasons that aren't listed don't close the recipe.
    for (const auto reason : {NotFoundInWorld, NotEnoughPlayerLevel, NotEnoughStationLevel})
        if (std::ranges::count(reasons, reason)) return reason;
    return Open;
}
// The answer for a gift changes with the main cell, so it must be asked before cooking starts and
// not be kept for later.
bool SequenceStationPanelManager::IsFree(const StationRecipe& recipe) const {
    return recipe.RecipeType == StationRecipe::Type::Free ||
           (IsGift(recipe) && _manager.GetMainCellState() != State::Waiting) ||
           std::ranges::count(_extraSettings.FreeCookSequenceStations, _instance->Name());
}
// Only what begins at once is one: what waits costs what it gives back when he cancels it.
bool SequenceStationPanelManager::IsGift(const StationRecipe& recipe) {
    return craft::BlockRecipesService::IsFree(recipe.Result.front().Thing.Uid);
}

// --- Cooking ---

bool SequenceStationPanelManager::CanCook(const StationRecipe* recipe) {
    _manager.CheckEndCooking();
    return _instance && recipe == _manager.GetRecipe() && _manager.IsMyRecipe(recipe) &&
           GetCloseReason(*recipe) == craft::RecipeCloseReason::Open;
}
void SequenceStationPanelManager::OnStartCook() {
    const StationRecipe* recipe = _manager.GetRecipe();
    // When all cells are full and none is left to buy, there is nothing to offer; the redraw shows
    // why.
    if (!CanCook(recipe) || _manager.IsMaxProductionInStation()) return Refresh();
    if (MustWait()) return;
    // Remembered over the purchase window, so that OnCellBought goes on with the cooking for which
    // the cell was wanted.
    _isBuyCellFromStartCook = _manager.IsNoFreeCells();
    if (_isBuyCellFromStartCook) return OnBuyCell();
    // May the station work at all? Asked later, it could cost what was paid for missing things by then.
    if (_manager.GetMainCellState() != State::Waiting && _processesWindowsStarter.IsLimitProcesses()) {
        const auto again = [this, recipe] {
            // Cooking is tried again from the start, but not if another recipe was chosen while
            // the window was open.
            if (recipe == _manager.GetRecipe()) OnStartCook();
        };
        return _processesWindowsStarter.ShowWithRepeat({this, again}, recipe->Result.front().Thing.Uid);
    }
    if (IsFree(*recipe)) return OnCook(recipe);
    // The ingredients are removed in OnCook, which runs once this signal reports that there are
    // enough.
    _removeItems.Fire({.Ingredients = recipe->Consume,
                       .From = &_backpacksManager.GetForWork(),
                       .OnEnough = {this, [this, recipe] { OnCook(recipe); }},
                       .Placement = "res_recipe_" + recipe->Uid,
                       .RecipeUid = recipe->Uid});
}
void SequenceStationPanelManager::OnCook(const StationRecipe* recipe) {
    // The place is checked again before payment, because StartCookRecipe does nothing without one
    // and the ingredients would be lost.
    if (!CanCook(recipe) || _manager.IsNoFreeCells()) return;
    // Has to come before StartCookRecipe: that sets the main cell to Waiting, after which a gift
    // no longer counts as free and would be charged.
    if (!IsFree(*recipe))
        _containersProxy.RemoveItems(recipe->Consume, _backpacksManager.GetForWork(), _instance->Name(), recipe->Uid);
    _manager.StartCookRecipe();
    _questStationsHelper.Cook(_instance->Name(), recipe->Uid, 1);
    _playSound.Fire("cook");
    SetRecipe(recipe);
    Refresh();
    // Who has cooked his last by a double click doesn't mean to pay for more.
    if (!GetLack(*recipe).empty()) _view->GetWorld().Get<engine::Touches>().RestSpot(0.7);
}

// --- Cells ---

void SequenceStationPanelManager::OnCellClick(int cell) {
    _manager.CheckEndCooking();
    const auto clicked = cell < 0 ? _manager.GetMainCell() : _manager.GetOrdinaryCells().at(cell);
    if (clicked.State == State::Ready && clicked.Recipe)
        TakeCell(cell, clicked);
    else if (clicked.State == State::Waiting && cell < 0)
        OnSpeedUp();
    else if (clicked.State == State::Waiting && clicked.Recipe)
        ShowCancelQuestionWindow(cell, *clicked.Recipe);
    Refresh();
}

// All that he has room for; the rest stays.
void SequenceStationPanelManager::TakeCell(int cell, const SequenceStationOrdinarySlotData& made) {
    const items::Ingredient& product = made.Recipe->Result.front();
    const auto noRoom = [&] { _view->ShowInventoryFull(cell); };
    const int room = _backpacksManager.GetInventoryWithBags().RoomFor(product.Thing, {});
    // With 5 made and room for 3, he gets 3 and 2 stay. With no room the full count is tried, and
    // the signal decides whether it fits.
    const int count = room > 0 ? std::min(room, made.Count()) : made.Count();  // some things need none
    bool isTaken = false;
    items::AddItemData data{.Items = {product.Thing.Uid, count, 0, product.Rare},
                            .OnSpaceEnough = {this, [&](bool all) { isTaken = all; }},
                            .NoSpace = {this, [&](const items::ItemsForAdd&) { noRoom(); }},
                            .Placement = "Station." + _instance->Name()};
    _addItem.Fire(data);
    // The cell is emptied after this point, so a product that couldn't be given stays where it is.
    if (!isTaken) return;

    if (count < made.Count()) {
        _manager.TakePart(cell, count);
        _alertsShow.Fire("InventoryFull");
        noRoom();
    } else if (cell < 0) {
        _manager.ResetIfReadyMainCell();
    } else {
        _manager.ResetIfReadyOrdinaryCell(cell);
    }
    const auto cells = _manager.GetOrdinaryCells();
    const auto ready = std::ranges::find(cells, State::Ready, &SequenceStationOrdinarySlotData::State);
    // Counts the waiting cells behind the first ready one. Only such a row is out of order: ready,
    // waiting becomes waiting, ready.
    if (std::ranges::count(ready, cells.end(), State::Waiting, &SequenceStationOrdinarySlotData::State)) SortCells();
    _questStationsHelper.TakeReady(_instance->Name(), product.Thing.Uid, count);
    _analyticsRaft.OnCraftResources(product.Thing.Uid);
    _view->ShowHintTakeItem(cell, made.Icon(), count);
}
// The queue first, then what is done, then what is free.
void SequenceStationPanelManager::SortCells() {
    _manager.SortOrdinaryCells(State::Ready);
    _manager.SortOrdinaryCells(State::Waiting);
}

void SequenceStationPanelManager::ShowCancelQuestionWindow(int cell, const StationRecipe& recipe) {
    const items::Item* product = recipe.Result.front().Item;
    // The recipe is captured by reference and Cancel compares its address, so it must be the
    // object from the recipe table and not a copy.
    _cancelQuestion.Fire({.Icon = product ? product->Icon : "", .OnOk = {this, [this, cell, &recipe] {
                                                                             Cancel(cell, recipe);
                                                                             Refresh();
                                                                         }}});
}
void SequenceStationPanelManager::Cancel(int cell, const StationRecipe& recipe) {
    _manager.CheckEndCooking();
    // The queue may have moved on while the question was open, so the cell is read anew instead of
    // trusting what was clicked.
    const auto now = _instance ? _manager.GetOrdinaryCells().at(cell) : SequenceStationOrdinarySlotData();
    if (now.State != State::Waiting || now.Recipe != &recipe) return;  // it cooks, or is done by now
    _manager.ResetOrdinaryCell(cell);
    SortCells();
    // A gift that waited behind a cooking recipe was paid for, and as the main cell still cooks,
    // IsFree says no and the ingredients are given back.
    if (!IsFree(recipe)) {
        items::AddItemData data{.Items = items::ItemsForAdd(recipe.Consume),
                                .Placement = "StationReturn." + _instance->Name(),
                                .IfNotEnoughPlaceThenSendToMail = true,
                                .NoMessageOnScreen = true};
        _addItem.Fire(data);
    }
    SetRecipe(_manager.GetRecipe());
}

void SequenceStationPanelManager::OnBuyCell() {
    const int cell = _manager.GetFirstDisabledCellIndex();
    if (cell < 0) return;
    _cellPurchase.Fire({.WindowType = items::VideoOrDublonsTypeWindow::OpenStationCell,
                        .WatchKey = engine::Format("{0}.OpenCell.{1}", _instance->Uid, cell),
                        .MaxWatchVideo = _extraSettings.OpenStationCellVideoCount,
                        .CostHard = _manager.GetCellExtendCost(cell),
                        .OnBuy = {this, [this, station = _instance] { OnCellBought(station.Get()); }},
                        .Analytics = _instance->Name() + "-buy_craft_cell"});
}
void SequenceStationPanelManager::OnCellBought(StationInstance* station) {
    if (!station) return;
    {
        const SequenceVisit visit(_manager, *station);
        _manager.CheckEndCooking();
        _manager.EnableNextOrdinaryCell();
    }
    // The cell has been opened in any case; just the redraw and the cooking are left out when the
    // player has moved to another station.
    if (_instance != station) return;
    Refresh();
    if (_isBuyCellFromStartCook) OnStartCook();
}

// --- Faster ---

SequenceStationPanelManager::Cooking SequenceStationPanelManager::Now() const {
    _manager.CheckEndCooking();
    if (!_instance || _manager.GetMainCellState() != State::Waiting) return {};
    return {_instance->Uid, _manager.GetMainCellRecipe()->Uid, _manager.GetMainCellTimestamp()};
}
void SequenceStationPanelManager::OnSpeedUp() {
    const Cooking cooking = Now();
    if (cooking.Recipe.empty()) return;
    const int seconds = _manager.GetRemainingTime();
    // Fixed when the window opens, so he pays the price he was shown even if he hesitates.
    const int price = _questStationsHelper.IsFreeSpeedUp(_instance->Name())
                          ? 0
                          : framework::Cost::GetInt(static_cast<float>(seconds));
    // Wraps an answer so that it runs if the same cooking is still going on. A recipe that has
    // ended by itself makes the answer void, and the next in the queue isn't hurried by mistake.
    const auto onlyNow = [this, cooking](auto answer) {
        return engine::Callback<>(this, [this, cooking, answer] {
            if (Now() == cooking) answer();
        });
    };
    const auto finish = onlyNow([this] { FinishNow(); });
    _speedUp.Fire(
        {.OnVideo = {this,
                     [this, onlyNow, recipe = cooking.Recipe] {
                         _onBack.Fire();
                         _advertiseShow.ShowVideo("speedup.station.recipe", onlyNow([this] { OnVideoWatched(); }),
                                                  recipe);
                     }},
         .OnDublons = {this,
                       [this, onlyNow, finish, price] {
                           _onBack.Fire();
                           // Called at once, to check before any dublons are asked for. The finish
                           // callback checks a second time, as the payment may take a while.
                           onlyNow([=, this] {
                               _dublonSignals.DublonSubtract.Fire(price, finish, {},
                                                                  _instance->Name() + "-speedup_craft_cell");
                           })();
                       }},
         .OnFree = onlyNow([this] {
             FinishNow();
             _questStationsHelper.FreeSpeedUpDone(_instance->Name());
             _statisticsAdd.Fire("station.speedup.click", 1);
         }),
         .DublonsCost = price,
         .VideoSpeedUp = "-" + (seconds <= SecondsForVideo ? framework::TimeUtil::GetHMS(seconds) : "5:00"),
         .RemainingTime = seconds,
         .WindowType = seconds < 60 ? SpeedUpPopupData::Type::WithoutVideo : SpeedUpPopupData::Type::CookSpeedUp,
         .StationName = _instance->Name(),
         .RecipeName = cooking.Recipe});
}
// The swap has to be done here: once SpeedUpMain has set the main cell to Ready, CheckEndCooking
// no longer moves it. The stamp set by SpeedUpMain is the start of the recipe that moves in. If
// there is no place in the row, the product stays in the main cell.
void SequenceStationPanelManager::FinishNow() {
    _manager.SpeedUpMain();
    _manager.ChangeMainAndOrdinary();
    _manager.SortOrdinaryCells(State::Waiting);
    Refresh();
}
void SequenceStationPanelManager::OnVideoWatched() {
    // With 200 seconds left the recipe is done; with 400 it goes on with 100.
    if (_manager.GetRemainingTime() < SecondsForVideo) return FinishNow();
    _manager.SpeedUpMain(SecondsForVideo);
    Refresh();
}

// --- What it shows ---

void SequenceStationPanelManager::Refresh() {
    if (!_instance || !_view) return;
    _manager.CheckEndCooking();
    ShowRecipe(_manager.GetRecipe());
    const auto cells = _manager.GetOrdinaryCells();
    _view->SetOrdinarySlots(cells);
    // After SetOrdinarySlots, because the hint looks at which slots have just been shown as
    // locked.
    _view->EnableHints(quests::QuestsChecker::IsQuestRun(FirstFire));
    for (int i = 0; i < static_cast<int>(cells.size()); ++i) _view->SetTakeButton(i, cells[i].State);

    const SequenceStationOrdinarySlotData main = _manager.GetMainCell();
    const State state = main.State;
    _view->MainSlot().SetCell(state == State::Empty ? "" : main.Icon(), main.Count());
    _view->MainSlot().SetReady(state == State::Ready);
    _view->MainSlot().SetTimer(state == State::Waiting ? framework::TimeUtil::GetHMS(_manager.GetRemainingTime()) : "");
    _view->SetTakeButton(-1, state);
    const auto ready = std::ranges::find(cells, State::Ready, &SequenceStationOrdinarySlotData::State);
    // The main cell is the target when it is ready itself or when nothing is. Otherwise the first
    // ready cell of the row is: waiting, ready, ready gives 1.
    _view->SetTakeTarget(state == State::Ready || ready == cells.end() ? -1 : static_cast<int>(ready - cells.begin()),
                         _instance->Name());
    // For a free main cell the button stays visible but switched off; for a finished one it
    // disappears.
    _view->SetSpeedUpButton(state != State::Ready, state == State::Waiting);
    // The recipe is checked as well as the state, because it is null when the table doesn't know
    // it.
    if (state != State::Empty && main.Recipe)
        _questStationsHelper.RecipeProgress(main.Recipe->Result.front().Thing.Uid, state == State::Ready);
    _view->EnableHintEndSlots(_manager.IsMaxProductionInStation());
}

}  // namespace stations

SERVICE(stations::SequenceStationPanelManager)
