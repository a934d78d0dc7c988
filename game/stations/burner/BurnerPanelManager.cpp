#include "game/stations/burner/BurnerPanelManager.h"

#include "engine/animation/Animator.h"
#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/cells/CellSetIcon.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/stations/burner/BurnerFiller.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/widgets/SwitchButtons.h"

#include <algorithm>

namespace stations {

// --- The view ---

void BurnerCell::Set(items::Cell& cell) {
    AbstractDragCell::Set(cell);
    _fire->SetActive(false);
}
void BurnerCell::Clear() {
    AbstractDragCell::Clear();
    _fire->SetActive(true);
}
void BurnerCell::ShowAnimation() {
    if (HasItem()) _flare->Fire("Show");
}

std::vector<items::AbstractDragCell*> BurnerPanel::GetCells() const {
    std::vector<items::AbstractDragCell*> cells;
    for (const auto& cell : _fuelCells->Cells()) cells.push_back(cell.Get());
    return cells;
}
void BurnerPanel::SetInventory(items::IStorage& fuel) { _fuelCells->Initialize(fuel); }
void BurnerPanel::Listen(const Actions& actions, items::UIDragItem* dragItem) {
    _burnButton->Listen(actions.OnBurn), _fillButton->Listen(actions.OnFill), _fuelScale->Listen(actions.OnFuelScale);
    _fuelCells->Listen(actions.OnClick, actions.OnDrag, dragItem);
}
void BurnerPanel::Unlisten() {
    _burnButton->Unlisten(), _fillButton->Unlisten(), _fuelScale->Unlisten();
    _fuelCells->Unlisten();
}
void BurnerPanel::Refresh(const Shown& shown) {
    const auto share = [&](int fuel) {
        return shown.Max ? static_cast<float>(fuel) / static_cast<float>(shown.Max) : 0;
    };
    _target = share(shown.Fuel);
    _futureGauge->SetFillAmount(share(shown.Future));
    _fuelCells->Refresh();
    _flyTime->SetText(shown.Fuel ? framework::TimeUtil::GetHMS(shown.Fuel) : "--:--");
    _burnButton->Set(shown.CanBurn), _fillButton->Set(shown.CanFill);
    _fillHint->SetUid(shown.FillHint);
    _burnHint->SetUid(shown.CanFill ? "FillFirst" : shown.FillHint);
}
void BurnerPanel::ShowBurnAnimation() {
    for (const auto& cell : _fuelCells->Cells())
        if (auto* burning = dynamic_cast<BurnerCell*>(cell.Get())) burning->ShowAnimation();
    _burnAnimator->Fire("Show");
}
void BurnerPanel::Update() {
    if (!_gauge) return;
    const float now = _gauge->FillAmount();
    if (now != _target)
        _gauge->SetFillAmount(std::abs(_target - now) < 0.002f
                                  ? _target
                                  : now + (_target - now) *
                                              std::min(_gaugeSpeed * GetWorld().GetClock().RealDelta(), 1.f));
}

// --- Its manager ---

void BurnerPanelManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (++_openings > 1 && _burner.GetCurrentFuel() * 5 < _burner.GetMaxFuel())
        _statisticsAdd.Fire("open.FlyEverywhere.offer", 1);
}
void BurnerPanelManager::Listen() {
    items::IStorage& fuel = *_burner.Fuel;
    _view->SetInventory(fuel);
    _view->Listen({.OnBurn = {this, &BurnerPanelManager::OnBurn},
                   .OnFill = {&_filler, &BurnerFiller::OnFill},
                   .OnFuelScale = {this, [this] { _statisticsAdd.Fire("end.show.fuelscale", 1); }},
                   .OnClick = {&_selection, &items::SelectionManager::OnClick},
                   .OnDrag = {&_selection, &items::SelectionManager::OnDrag}},
                  _dragItem);
    _selection.Register({&fuel});
    _selection.Listen({this, &BurnerPanelManager::Refresh});
    // Only fuel goes in, and nothing changes places with it.
    _selection.PutFilter(this, [&fuel](const items::PutFilterData& drop) {
        const bool isInto = &drop.ContainerTo.Storage() == &fuel;
        if (!isInto && &drop.ContainerFrom.Storage() != &fuel) return true;
        const items::Item* moved = drop.ContainerFrom.Storage().At(drop.IndexFrom).Thing;
        if (drop.Cell.IsBlocked() || (moved && drop.Cell.Thing && moved != drop.Cell.Thing)) return false;
        return !isInto || !moved || moved->Kind == items::ThingClass::Fuel;
    });
    _isOpen = true;
    Refresh();
}
void BurnerPanelManager::Unlisten() {
    if (!std::exchange(_isOpen, false)) return;
    _selection.PutUnfilter(this);
    _selection.Unlisten({this, &BurnerPanelManager::Refresh});
    _selection.Unregister({_burner.Fuel});
    Extends::Unlisten();
}
void BurnerPanelManager::Tick() {
    if (!_isOpen || _clock.Real() < _nextRefresh) return;
    _nextRefresh = _clock.Real() + 1;
    Refresh();
}
void BurnerPanelManager::Refresh() {
    _view->Refresh({.Fuel = _burner.GetCurrentFuel(),
                    .Future = _burner.GetFutureFuel(),
                    .Max = _burner.GetMaxFuel(),
                    .CanBurn = !_burner.IsEmpty(),
                    .CanFill = _filler.IsFillButtonActive(),
                    .FillHint = _filler.GetHintForInactiveButton()});
}
void BurnerPanelManager::OnBurn() {
    _view->ShowBurnAnimation();
    _burner.AddFuel();
    _selection.Changed(*_burner.Fuel);
    Refresh();
    if (_burner.GetCurrentFuel() > 0) _statisticsAdd.Fire("burn.fuel", 1);
}

}  // namespace stations

COMPONENT(stations::BurnerCell)
COMPONENT(stations::BurnerPanel)
SERVICE(stations::BurnerPanelManager)
