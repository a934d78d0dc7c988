#include "game/stations/timed/StationBonfireManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/backpack/DragInventoryManagerExtendable.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/ItemDropZone.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/ui/highlight/UpdateInterfaceTree.h"

#include <algorithm>

namespace stations {

constexpr std::int64_t Second = framework::BaseTimeProvider::TicksPerSecond;

// --- The view ---

void UIStationBonfirePanel::ListenSlots(const UIBonfireProgressSlot::Actions& actions, engine::Callback<> onBack,
                                        engine::Callback<> onCook, engine::Callback<> onDrop) {
    _dropZone->Listen(std::move(onDrop));
    _resultDisplay->Listen(std::move(onBack), std::move(onCook));
    _progressDisplay->Listen(actions);
}
void UIStationBonfirePanel::Unlisten() {
    _resultDisplay->Unlisten(), _progressDisplay->Unlisten(), _dropZone->Unlisten();
    UIStationAbstractPanel::Unlisten();
}
void UIStationBonfirePanel::SetRecipe(const StationRecipe* recipe) {
    _resultDisplay->Object().SetActive(recipe), _duration->Object().SetActive(recipe);
    if (!recipe) return;
    _resultDisplay->SetRecipe(*recipe);
    _duration->SetText(framework::TimeUtil::GetHMS(recipe->Duration));
}

// --- Its manager ---

StationBonfireManager::StationBonfireManager(UIStationBonfirePanel* view, StationStorageManagerNeeds needs,
                                             StationBonfireManagerNeeds more)
    : StationStorageManager(view, needs),
      StationBonfireManagerNeeds(more),
      _view(view),
      _question(_windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>()) {}

void StationBonfireManager::Begin() {
    _slots = ProductionSlots(*_instance);
    std::vector<std::string> raw;
    for (const StationRecipe& recipe : _instance->Recipes()) raw.push_back(recipe.Consume.front().Thing.Uid);
    _inventory.SetAvailableItems(raw);
    _view->ListenSlots({.OnFirstBuy = {this, &StationBonfireManager::OnFirstBuy},
                        .OnTake = {this, &StationBonfireManager::OnCollect},
                        .OnSpeedUp = {this, &StationBonfireManager::OnSpeedUp}},
                       {this, &StationBonfireManager::OnBack}, {this, &StationBonfireManager::OnCook},
                       {this, [this] {
                            if (items::IStorage* in = Input()) _selection.OnDrag(0, *in);
                            _updateTree.Fire();
                        }});
    for (int i = 0; i < _slots.Count(); ++i) RefreshSlot(i);
}
void StationBonfireManager::Unlisten() {
    _inventory.ResetAvailable();
    StationStorageManager::Unlisten();
}

const StationRecipe* StationBonfireManager::GetRecipe() const {
    for (const StationRecipe& recipe : _instance->Recipes())
        if (Input()->At(0).Contains(recipe.Consume.front().Thing)) return &recipe;
    return nullptr;
}
bool StationBonfireManager::Takes(int, const items::CellContent& offered) const {
    return offered.Thing && std::ranges::any_of(_instance->Recipes(), [&](const StationRecipe& recipe) {
               return recipe.Consume.front().Thing == offered.Thing->Uid;
           });
}
void StationBonfireManager::OnPut(const std::string& item) {
    _statisticsInc.Fire(_instance->Name() + ".Input." + item);
}

void StationBonfireManager::Refresh() {
    StationStorageManager::Refresh();
    _instance->Manufacture->Recipe = GetRecipe();
    _view->SetRecipe(GetRecipe());
}
void StationBonfireManager::RefreshSlot(int slot) {
    UIBonfireProgressSlot& view = _view->Slots()[slot];
    view.SetState(_slots.Get(slot));
    view.SetCostBuy(0, true);
    const items::Cell& made = Output()->At(slot);
    if (made.Thing)
        view.SetItem(*made.Thing, made.Quantity);
    else
        view.ResetItem();
}
void StationBonfireManager::EverySecond() {
    const std::int64_t now = _time.GetTicks();
    for (int i = 0; i < _slots.Count(); ++i) {
        if (_slots.CheckReady(i, now)) RefreshSlot(i), _updateTree.Fire();
        UIBonfireProgressSlot& view = _view->Slots()[i];
        view.SetBlink(_slots.Get(i) == SlotCondition::Ready);
        if (_slots.Get(i) != SlotCondition::InProgress) continue;
        const int left = static_cast<int>(_slots.Left(i, now) / Second);
        view.SetTimer(left, left);
        view.SetCostSpeedUp(SpeedUpCost(i));
    }
}

// --- What the player does ---

void StationBonfireManager::OnBack() {
    items::Cell& raw = Input()->At(0);
    const items::StackContainer& inventory = _backpacks.GetInventoryWithBags();
    if (!raw.Thing || !inventory.IsEnoughSpace(raw.Thing->Uid, raw.Quantity)) return;
    inventory.Put(raw.Thing->Uid, raw.Quantity);
    raw.Reset();
    Moved(*Input());
}
void StationBonfireManager::OnCook() {
    const int slot = _slots.Find(SlotCondition::Empty);
    const StationRecipe* recipe = GetRecipe();
    if (slot < 0 || !recipe) return;
    if (_slots.Count(SlotCondition::InProgress) == 0 && _processes.IsLimit()) return;
    const items::Ingredient& product = recipe->Result.front();
    items::Cell& raw = Input()->At(0);
    raw.Remove(std::min(raw.Quantity, recipe->Consume.front().Amount));
    Output()->At(slot).Set(product.Item, product.Amount);
    _slots.Start(slot, _time.GetTicks(), recipe->Duration * Second);
    _slots.Follow(_time.GetTicks());
    _statisticsInc.Fire(_instance->Name() + ".cook." + product.Thing.Uid);
    Moved(*Input());
    RefreshSlot(slot);
}
void StationBonfireManager::OnCollect(int slot) {
    items::Cell& made = Output()->At(slot);
    if (!made.Thing || _slots.Get(slot) != SlotCondition::Ready) return;
    _view->Slots()[slot].ShowHint("+" + std::to_string(made.Quantity), made.Thing->Icon);
    items::AddItemData data{
        .Items = items::ItemsForAdd(made), .Placement = "Bonfire", .IfNotEnoughPlaceThenSendToMail = true};
    made.Reset();
    _slots.Set(slot, SlotCondition::Empty);
    _slots.Follow(_time.GetTicks());
    _addItem.Fire(data);
    Moved(*Output());
    RefreshSlot(slot);
}
void StationBonfireManager::OnFirstBuy(int slot) {
    const auto onVideo = [this, slot, station = _instance] {
        if (!station || _slots.Get(slot) != SlotCondition::Locked) return;
        _slots.Set(slot, SlotCondition::Empty);
        RefreshSlot(slot);
    };
    _question.Fire({.Uid = "ProductionSlot",
                    .OnYes = {this, [this, onVideo] {
                                  _advertise.ShowVideo("OpenFirstSlot", {this, onVideo}, _instance->Name());
                              }}});
}
int StationBonfireManager::SpeedUpCost(int slot) const {
    return framework::Cost::GetInt(static_cast<float>(_slots.Left(slot, _time.GetTicks()) / Second));
}
void StationBonfireManager::OnSpeedUp(int slot) {
    const auto onPaid = [this, slot, station = _instance] {
        if (!station || _slots.Get(slot) != SlotCondition::InProgress) return;
        _slots.Set(slot, SlotCondition::Ready);
        _slots.Follow(_time.GetTicks());
        RefreshSlot(slot);
    };
    _dublons.DublonSubtract.Fire(SpeedUpCost(slot), {this, onPaid}, {}, _instance->Name() + ".speedup_craft_cell");
}

}  // namespace stations

COMPONENT(stations::UIStationBonfirePanel)
SERVICE(stations::StationBonfireManager)
