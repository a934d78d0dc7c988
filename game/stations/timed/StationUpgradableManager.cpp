#include "game/stations/timed/StationUpgradableManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/markers/stations/StationClose.h"
#include "game/player/effects/EffectsData.h"
#include "game/stations/model/QuestStationsHelper.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/stations/processes/ProcessesWindowsStarter.h"
#include "game/stations/windows/SpeedUpPopupManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/stations/windows/UIUpgradableResultDisplay.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace items {
class VideoOrDublonsExtendedManager;
}

namespace stations {

class CraftUpgradableManager;

constexpr std::int64_t Second = framework::BaseTimeProvider::TicksPerSecond;

// --- The view ---

void UIStationUpgradablePanel::ListenSlots(const UIBonfireProgressSlot::Actions& actions, engine::Callback<> onCook) {
    _resultDisplay->Listen(std::move(onCook));
    _progressDisplay->Listen(actions);
}
void UIStationUpgradablePanel::Unlisten() {
    _resultDisplay->Unlisten(), _progressDisplay->Unlisten();
    UIStationAbstractPanel::Unlisten();
}
void UIStationUpgradablePanel::SetRecipe(const StationRecipe& recipe, int seconds,
                                         const items::StackContainer& inventory,
                                         const std::vector<player::WindowView>& effects) {
    _choiseRecipe->SetActive(false), _resultDisplay->Object().SetActive(true);
    _resultDisplay->SetTimer(framework::TimeUtil::GetHMS(seconds));
    _resultDisplay->SetRecipe(recipe, inventory, effects);
}
void UIStationUpgradablePanel::ResetRecipe() {
    _choiseRecipe->SetActive(true), _resultDisplay->Object().SetActive(false);
}
void UIStationUpgradablePanel::ShowInventoryFull(int slot) const { _inventoryFullHints.at(slot)->Show(); }

// --- Its manager ---

StationUpgradableManager::StationUpgradableManager(UIStationUpgradablePanel* view, StationUpgradableManagerNeeds needs)
    : Extends(view),
      StationUpgradableManagerNeeds(needs),
      _cellPurchase(_windows.Window<items::VideoOrDublonsExtendedManager, items::VideoOrDublonsExtendedValue>()),
      _speedUp(_windows.Window<SpeedUpPopupManager, SpeedUpPopupData>()) {
    _recipeSelect.Listen(this, [this](const StationRecipe& recipe) {
        if (_isOpen) SetRecipe(recipe);
    });
    _recipeReset.Listen(this, &StationUpgradableManager::ResetRecipe);
}

void StationUpgradableManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _instance = _stationManager.Current;
    _recipe = nullptr;
}
void StationUpgradableManager::Listen() {
    _isOpen = true;
    _slots = ProductionSlots(*_instance);
    _questStationsHelper.OpenStation(_instance->Name());
    const engine::Callback<int> onBuy(this, [this](int slot) { OnBuy(slot, false); });
    _view->ListenSlots({.OnBuy = onBuy,
                        .OnFirstBuy = onBuy,
                        .OnTake = {this, &StationUpgradableManager::OnCollect},
                        .OnSpeedUp = {this, &StationUpgradableManager::OnSpeedUp}},
                       {this, &StationUpgradableManager::OnCook});
    if (_recipe)
        ShowRecipe(*_recipe);
    else
        _view->ResetRecipe();
    for (int i = 0; i < _slots.Count(); ++i) RefreshSlot(i);
}
void StationUpgradableManager::Unlisten() {
    if (std::exchange(_isOpen, false)) Extends::Unlisten();
}
void StationUpgradableManager::Tick() {
    if (!_isOpen || _clock.Real() < _next) return;
    _next = _clock.Real() + 0.5;
    const std::int64_t now = _time.GetTicks();
    for (int i = 0; i < _slots.Count(); ++i) {
        if (_slots.CheckReady(i, now)) OnReady(i);
        _view->Slots()[i].SetBlink(_slots.Get(i) == SlotCondition::Ready);
        if (_slots.Get(i) == SlotCondition::InProgress) {
            const int left = static_cast<int>(_slots.Left(i, now) / Second);
            _view->Slots()[i].SetTimer(left, left);
        }
    }
}

// Once a plant is ripe its window closes, so that he sees it outside.
void StationUpgradableManager::OnReady(int slot) {
    RefreshSlot(slot);
    if (_instance->Kind() != "Grower") return;
    _stationClose.Fire();
    _windows.Close<CraftUpgradableManager>();
}

std::int64_t StationUpgradableManager::Duration(const StationRecipe& recipe) const {
    return static_cast<std::int64_t>(GetCoef(recipe) * static_cast<float>(recipe.Duration)) * Second;
}
bool StationUpgradableManager::IsIdle() const {
    return !_slots.Count(SlotCondition::InProgress) && !_slots.Count(SlotCondition::Ready);
}
void StationUpgradableManager::SetRecipe(const StationRecipe& recipe) {
    ShowRecipe(recipe);
    if (!IsIdle()) return;
    // The first fire's lesson is about fish.
    if (_instance->Name() == "Campfire" && recipe.Uid != "FishFried1")
        _questStationsHelper.ResetRecipe();
    else
        _questStationsHelper.OpenRecipe(recipe.Uid);
}
void StationUpgradableManager::ResetRecipe() {
    if (!_isOpen || !std::exchange(_recipe, nullptr)) return;
    _view->ResetRecipe();
    if (IsIdle()) _questStationsHelper.ResetRecipe();
}
void StationUpgradableManager::ShowRecipe(const StationRecipe& recipe) {
    _recipe = &recipe;
    _view->SetRecipe(recipe, static_cast<int>(Duration(recipe) / Second), _backpacks.GetInventoryWithBags(),
                     _effectsData.GetWindowView(recipe.Result.front().Thing.Uid));
}
void StationUpgradableManager::RefreshSlot(int slot) {
    UIBonfireProgressSlot& view = _view->Slots()[slot];
    const items::Cell& made = _instance->StorageOutput->At(slot);
    if (!made.Thing && _slots.Get(slot) >= SlotCondition::InProgress) _slots.Set(slot, SlotCondition::Empty);
    view.SetState(_slots.Get(slot));
    view.SetCostBuy(GetCost(), true);
    view.SetCostSpeedUp(-1);
    if (!made.Thing) return view.ResetItem();
    view.SetItem(*made.Thing, made.Quantity);
    _questStationsHelper.RecipeProgress(made.Thing->Uid.Uid, _slots.Get(slot) == SlotCondition::Ready);
}

// --- Made and taken ---

void StationUpgradableManager::OnCook() {
    if (!_recipe) return;
    if (_slots.Find(SlotCondition::Empty) < 0) {
        const int closed = _slots.Find(SlotCondition::Locked);
        return closed < 0 ? void() : OnBuy(closed, true);
    }
    _removeItems.Fire({.Ingredients = _recipe->Consume,
                       .OnEnough = {this, [this, recipe = _recipe] { OnEnoughIngredients(*recipe); }},
                       .Placement = "res_recipe_" + _recipe->Uid,
                       .RecipeUid = _recipe->Uid});
}
void StationUpgradableManager::OnEnoughIngredients(const StationRecipe& recipe) {
    const int slot = _slots.Find(SlotCondition::Empty);
    if (!_isOpen || slot < 0) return;
    const items::Ingredient& product = recipe.Result.front();
    if (_slots.Count(SlotCondition::InProgress) == 0 && _processesStarter.IsLimitProcesses())
        return _processesStarter.ShowWithRepeat({this, [this, &recipe] { OnEnoughIngredients(recipe); }},
                                                product.Thing.Uid);
    _containersProxy.RemoveItems(recipe.Consume, _backpacks.GetInventoryWithBags(), _instance->Name(), recipe.Uid);
    _instance->StorageOutput->At(slot).Set(product.Item, product.Amount);
    _instance->StorageOutput->Fire();
    _slots.Start(slot, _time.GetTicks(), Duration(recipe));
    _slots.Follow(_time.GetTicks());
    _processes.AddProcess(*_instance);
    _questStationsHelper.Cook(_instance->Name(), product.Thing.Uid, 1);
    ShowRecipe(recipe);
    RefreshSlot(slot);
}
void StationUpgradableManager::OnCollect(int slot) {
    items::Cell& made = _instance->StorageOutput->At(slot);
    if (!made.Thing || _slots.Get(slot) != SlotCondition::Ready) return;
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    if (!inventory.IsEnoughSpace(made.Thing->Uid, made.Quantity)) return _view->ShowInventoryFull(slot);
    _view->Slots()[slot].ShowHint("+" + std::to_string(made.Quantity), made.Thing->Icon);
    _analyticsRaft.OnCraftResources(made.Thing->Uid.Uid);
    _questStationsHelper.TakeReady(_instance->Name(), made.Thing->Uid.Uid, made.Quantity);
    items::AddItemData data{.Items = items::ItemsForAdd(made), .Placement = "Station." + _instance->Name()};
    made.Reset();
    _instance->StorageOutput->Fire();
    _slots.Set(slot, SlotCondition::Empty);
    _slots.Follow(_time.GetTicks());
    _addItem.Fire(data);
    RefreshSlot(slot);
}

// --- Bought ---

int StationUpgradableManager::GetCost() const {
    const int open = _slots.Count() - _slots.Count(SlotCondition::Hidden) - _slots.Count(SlotCondition::Locked);
    return open < 1 || open > static_cast<int>(StationInstance::Costs.size()) ? 0 : StationInstance::Costs[open - 1];
}
void StationUpgradableManager::OnBuy(int slot, bool cooksThen) {
    const auto onBuy = [this, slot, cooksThen, station = _instance] {
        if (!station || _slots.Get(slot) != SlotCondition::Locked) return;
        _slots.Set(slot, SlotCondition::Empty);
        for (int i = 0; i < _slots.Count(); ++i) RefreshSlot(i);
        if (cooksThen) OnCook();
    };
    _cellPurchase.Fire({.WindowType = items::VideoOrDublonsTypeWindow::OpenStationCell,
                        .WatchKey = engine::Format("{0}.OpenCell.{1}", _instance->Uid, slot),
                        .MaxWatchVideo = _extraSettings.OpenStationCellVideoCount,
                        .CostHard = GetCost(),
                        .OnBuy = {this, onBuy},
                        .Analytics = _instance->Name() + "-buy_craft_cell"});
}

// --- Faster ---

void StationUpgradableManager::Shorten(int slot, std::int64_t time) {
    if (_slots.Get(slot) != SlotCondition::InProgress) return;
    _slots.Shorten(slot, time);
    const bool isReady = _slots.CheckReady(slot, _time.GetTicks());
    _slots.Follow(_time.GetTicks());
    _statisticsAdd.Fire(_instance->Name() + ".SpeedUp." + _instance->StorageOutput->At(slot).Thing->Uid.Uid, 1);
    if (isReady)
        OnReady(slot);
    else
        RefreshSlot(slot);
}
void StationUpgradableManager::OnSpeedUp(int slot) {
    const items::Item* made = _instance->StorageOutput->At(slot).Thing;
    const int seconds = static_cast<int>(_slots.Left(slot, _time.GetTicks()) / Second);
    const auto recipe = std::ranges::find_if(_instance->Recipes(), [&](const StationRecipe& each) {
        return made && each.Result.front().Thing == made->Uid;
    });
    const int saved = recipe == _instance->Recipes().end() ? 0 : std::min(recipe->SpeedUpTime, seconds);
    const bool isFree = _questStationsHelper.IsFreeSpeedUp(_instance->Name());
    const int price = isFree ? 0 : framework::Cost::GetInt(static_cast<float>(seconds));
    const engine::Callback<> finish(this, [this, slot] { Shorten(slot, _slots.Left(slot, _time.GetTicks())); });
    const auto onVideo = [this, slot, saved] { Shorten(slot, saved * Second); };
    _speedUp.Fire({.OnVideo = {this,
                               [this, onVideo, made] {
                                   _onBack.Fire();
                                   _advertise.ShowVideo("speedup.station.craft", {this, onVideo}, made->Uid.Uid);
                               }},
                   .OnDublons = {this,
                                 [this, finish, slot, price] {
                                     _onBack.Fire();
                                     if (_slots.CheckReady(slot, _time.GetTicks())) return RefreshSlot(slot);
                                     _dublons.DublonSubtract.Fire(price, finish, {},
                                                                  _instance->Name() + "-speedup_craft_cell");
                                 }},
                   .OnFree = {this,
                              [this, finish] {
                                  finish();
                                  _questStationsHelper.FreeSpeedUpDone(_instance->Name());
                              }},
                   .DublonsCost = price,
                   .VideoSpeedUp = "- " + framework::TimeUtil::GetHMS(saved),
                   .RemainingTime = seconds,
                   .WindowType = _instance->Kind() == "Grower" || isFree ? SpeedUpPopupData::Type::WithoutVideo
                                                                         : SpeedUpPopupData::Type::CookSpeedUp,
                   .StationName = _instance->Name(),
                   .RecipeName = recipe == _instance->Recipes().end() ? "" : recipe->Uid});
}

}  // namespace stations

COMPONENT(stations::UIStationUpgradablePanel)
SERVICE(stations::StationUpgradableManager)
