#include "game/items/backpack/DragInventoryManagerExtendable.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/actions/ActionWithItemsManager.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/consuming/Consume.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/money/coins/ICoins.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/popups/YesNoPopup.h"

#include <algorithm>
#include <cstdlib>

namespace items {
namespace {

constexpr const char *pockets = "Backpack", *placement = "backpack_extension";

}  // namespace

DragInventoryManagerExtendable::DragInventoryManagerExtendable(UIInventoryPanelWithPlayerBackpacks* view,
                                                               DragInventoryManagerExtendableNeeds needs)
    : Extends(view),
      DragInventoryManagerExtendableNeeds(needs),
      _videoOrDublons(_windows.Window<VideoOrDublonsExtendedManager, VideoOrDublonsExtendedValue>()) {
    _inventoryNext.Listen(this, &DragInventoryManagerExtendable::Next);
    if (_view) Show();
}

IStorage& DragInventoryManagerExtendable::Inventory() const { return _playerBackpacks.GetLargeBackpack().Storage(); }

void DragInventoryManagerExtendable::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    Show();
}
void DragInventoryManagerExtendable::Show() {
    if (!_playerBackpacks.Extend()) _playerBackpacks.SetExtendTo(0);
    _view->SetInventory(_playerBackpacks.GetBackpackStorage());
    _view->SetBackpack(_playerBackpacks.SelectedBackpack(), _playerBackpacks.Extend(), _playerBackpacks.SizeExtend());
}

void DragInventoryManagerExtendable::Listen() {
    if (!_view || std::exchange(_isListen, true)) return;
    RegisterBackpacks();
    _selectionManager.Listen({this, &DragInventoryManagerExtendable::Refresh});
    _view->Listen({&_selectionManager, &SelectionManager::OnClick},
                  {this, &DragInventoryManagerExtendable::OnInventoryDrag},
                  {this, &DragInventoryManagerExtendable::OnBuy}, {},
                  {this, &DragInventoryManagerExtendable::OnExtendQuestion}, _dragItem);
    _lowStatus.Listen(this, &DragInventoryManagerExtendable::Blink);
    _consume.Listen(this, [this](const Item&) { ResetBlink(); });
    _itemsRefresh.Listen(this, &DragInventoryManagerExtendable::Refresh);
    RefreshNext();
    _selectionManager.Deselect();
    _actions.AttachView(_view->Actions());
}
void DragInventoryManagerExtendable::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    _actions.DetachView(_view->Actions());
    _selectionManager.Unlisten({this, &DragInventoryManagerExtendable::Refresh});
    for (const auto& each : std::exchange(_registered, {}))
        if (each) _selectionManager.Unregister({each.Get()});
    ResetBlink();
    _lowStatus.Unlisten(this);
    _consume.Unlisten(this);
    _itemsRefresh.Unlisten(this);
    Extends::Unlisten();
}

void DragInventoryManagerExtendable::Refresh() {
    if (_isListen) RegisterBackpacks();
    _view->Refresh();
    _view->SetBackpack(_playerBackpacks.SelectedBackpack(), _playerBackpacks.Extend(), _playerBackpacks.SizeExtend());
}
// Registers only storages that have changed: the others keep what is picked there.
void DragInventoryManagerExtendable::RegisterBackpacks() {
    std::vector<engine::Ref<IStorage>> all{&_playerBackpacks.GetBackpackStorage()};
    for (IStorage* each : {_playerBackpacks.SelectedBackpack(), _playerBackpacks.Extend()})
        if (each) all.emplace_back(each);
    for (const auto& each : _registered)
        if (each && std::ranges::find(all, each) == all.end()) _selectionManager.Unregister({each.Get()});
    for (const auto& each : all)
        if (std::ranges::find(_registered, each) == _registered.end()) _selectionManager.Register({each.Get()});
    _registered = std::move(all);
}

void DragInventoryManagerExtendable::OnInventoryDrag(int index, IStorage& storage) {
    if (!_selectionManager.OnDrag(index, storage)) return;
    _statisticsAdd.Fire("inventory.drag", 1);
    if (!_statusUid.empty()) Blink(true, _statusUid);
}

void DragInventoryManagerExtendable::SetAvailableItems(const std::vector<std::string>& items) {
    for (Cell& cell : Inventory().Cells())
        if (cell.Thing) cell.SetAvailable(std::ranges::find(items, cell.Thing->Uid.Uid) != items.end());
    Refresh();
}
void DragInventoryManagerExtendable::ResetAvailable() {
    for (Cell& cell : Inventory().Cells())
        if (!cell.IsBlocked()) cell.SetAvailable(true);
}

// --- More room ---

void DragInventoryManagerExtendable::RefreshNext() {
    const StorageModel* model = _settings.GetModel(pockets);
    const StorageModel::Level* next = model ? model->Next(_playerBackpacks.GetBackpackStorage().Length()) : nullptr;
    _view->SetButtonVisible(next && next->Cost >= 0, next && next->Cost < 0);
    if (next) _view->SetCost(next->Cost);
}
void DragInventoryManagerExtendable::OnBuy() {
    const StorageModel* model = _settings.GetModel(pockets);
    const StorageModel::Level* next = model ? model->Next(_playerBackpacks.GetBackpackStorage().Length()) : nullptr;
    if (!next) return;
    const int cost = std::abs(next->Cost);
    const engine::Callback<> buy(this, [this, cost] {
        _dublons.DublonSubtract.Fire(cost, {this, &DragInventoryManagerExtendable::NextWithRefresh}, {}, placement);
    });
    if (_coins.GetRuby() < cost) return buy();  // which offers more of them
    _windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>().Fire({.Uid = "MorePockets", .OnYes = buy});
}
void DragInventoryManagerExtendable::Next() {
    const int size = _settings.NextSize(pockets, _playerBackpacks.GetBackpackStorage().Length());
    if (!size) return;
    _containersFactory.ResizeBackpack(size);
    _view->SetInventory(_playerBackpacks.GetBackpackStorage());
}
void DragInventoryManagerExtendable::OnExtendQuestion() {
    const StorageModel* model = _settings.GetModel(pockets);
    const int size = _playerBackpacks.SizeExtend();
    if (!model || size >= static_cast<int>(model->Levels.size())) return;
    const StorageModel::Level& level = model->Levels[size];
    _videoOrDublons.Fire({.WatchKey = engine::Format("backpack_extension.{0}", size),
                          .MaxWatchVideo = level.VideoCount(),
                          .CostHard = level.Cost,
                          .OnBuy = {this, &DragInventoryManagerExtendable::OnExtend},
                          .Analytics = placement});
}
void DragInventoryManagerExtendable::OnExtend() {
    _playerBackpacks.SetExtendTo(_playerBackpacks.SizeExtend() + 1);
    Refresh();
}

// --- What helps the player blinks ---

void DragInventoryManagerExtendable::Blink(bool, const std::string& status) {
    _statusUid = status;
    auto helps = [&](const Cell& cell) {
        if (!cell.Thing) return false;
        const ThingClass kind = status == "Hunger" ? ThingClass::Food : ThingClass::Water;
        return cell.Thing->Kind == kind && _effects.Gives(cell.Thing->Uid.Uid, status) > 0;
    };
    for (int index = 0; const Cell& cell : _playerBackpacks.GetBackpackStorage().Cells())
        _view->SetBlink(helps(cell), index++);
}

}  // namespace items

SERVICE(items::DragInventoryManagerExtendable)
