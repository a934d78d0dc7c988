#include "game/items/backpack/InventoryInfoManagerNEW.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/backpack/PutInPlayerManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/player/figure/Player3dManager.h"
#include "game/ui/hints/HintStatusManager.h"

namespace items {
namespace {

constexpr int backpackSlot = 2;  // of the belt

}  // namespace

InventoryInfoManagerNEWTransitions::InventoryInfoManagerNEWTransitions(ui::WindowsController& windows) {
    if (ui::WindowsController::Exists<menus::ChangeNamePopupManager>())
        ChangeName = windows.Window<menus::ChangeNamePopupManager>();
}

InventoryInfoManagerNEW::InventoryInfoManagerNEW(UIInventoryInfoPanelNEW* view, InventoryInfoManagerNEWNeeds needs)
    : Extends(view), InventoryInfoManagerNEWNeeds(needs) {
    _selectionManager.Filter(this, [this](const Cell* cell, int index, const CellContainer& container) {
        return Filter(cell, index, container);
    });
    _selectionManager.PutFilter(this, [this](const PutFilterData& drop) { return PutFilter(drop); });
    _selectionManager.OnPut().Listen(this, &InventoryInfoManagerNEW::OnPut);
    _itemsRefresh.Listen(this, &InventoryInfoManagerNEW::OnItemsRefresh);
    if (!_view) return;

    _view->SetEquipment(_playerBackpacks.GetEquipmentStorage());
    _view->SetBelt(_playerBackpacks.GetBeltStorage());
    struct Slot {
        const char *hint, *sprite;
    };
    for (int index = 0; const Slot& each : std::initializer_list<Slot>{{"Hat", "UIicon_clothes_06"},
                                                                       {"Shirt", "UIicon_clothes_05"},
                                                                       {"Pants", "UIicon_clothes_07"},
                                                                       {"Shoes", "UIicon_clothes_08"}})
        _view->SetSlotRight(index++, each.hint, each.sprite);
    for (int index = 0;
         const Slot& each : std::initializer_list<Slot>{
             {"Hand", "UIicon_clothes_01"}, {"Hand", "UIicon_clothes_02"}, {"Backpack", "UIicon_clothes_04"}})
        _view->SetSlotLeft(index++, each.hint, each.sprite);
}

void InventoryInfoManagerNEW::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (_player3d && _view->GetTouch()) _player3d->Listen(*_view->GetTouch());
}
void InventoryInfoManagerNEW::Listen() {
    if (!_view || std::exchange(_isListen, true)) return;
    _selectionManager.Listen({this, &InventoryInfoManagerNEW::Refresh});
    _selectionManager.Register({&_playerBackpacks.GetEquipmentStorage(), &_playerBackpacks.GetBeltStorage()});
    _view->Listen({.OnCell = {this, &InventoryInfoManagerNEW::OnSlotClick},
                   .OnDrag = {&_selectionManager, &SelectionManager::OnDrag},
                   .OnBeltClick = {this, &InventoryInfoManagerNEW::OnSlotClick},
                   .OnBeltDrag = {this, &InventoryInfoManagerNEW::OnBeltDrag},
                   .OnName = {this, [this] { _transitions.ChangeName.Fire(); }}},
                  _dragItem);
    Refresh();
}
void InventoryInfoManagerNEW::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &InventoryInfoManagerNEW::Refresh});
    _selectionManager.Unregister({&_playerBackpacks.GetEquipmentStorage(), &_playerBackpacks.GetBeltStorage()});
    Extends::Unlisten();
}
void InventoryInfoManagerNEW::Refresh() {
    if (const app::PlayerJson* player = _playerManager.GetPlayerJson()) {
        const bool isNamed = player->Name != app::PlayerJson().Name;
        _view->Set(isNamed ? player->Name : _localization.Get("ChangeName", "Player"), player->Level + 1);
    }
    _view->Refresh();
}
void InventoryInfoManagerNEW::OnItemsRefresh() {
    const Item* backpack = _playerBackpacks.WornBackpack().Thing;
    const std::string worn = backpack ? backpack->Uid.Uid : "";
    if (std::exchange(_wornBackpack, worn) != worn) _playerBackpackActivate.Fire(backpack != nullptr, worn);
    if (_isListen) Refresh();
}

void InventoryInfoManagerNEW::HighlightOnBelt(int index, bool on) {
    if (_view) _view->HighlightOnLeft(index, on);
}
void InventoryInfoManagerNEW::HighlightOnEquipment(int index, bool on) {
    if (_view) _view->HighlightOnRight(index, on);
}

// --- What belongs where ---

bool InventoryInfoManagerNEW::Filter(const Cell* cell, int index, const CellContainer& container) const {
    IStorage& storage = container.Storage();
    if (&storage != &_playerBackpacks.GetBeltStorage() && &storage != &_playerBackpacks.GetEquipmentStorage())
        return true;
    return cell && cell->Thing && _equipmentSlots.Accepts(storage, index, *cell->Thing);
}
// The thing in the target cell comes back in exchange, so it must fit, too.
bool InventoryInfoManagerNEW::PutFilter(const PutFilterData& drop) {
    const IStorage *from = &drop.ContainerFrom.Storage(), *to = &drop.ContainerTo.Storage(),
                   *belt = &_playerBackpacks.GetBeltStorage();
    if (to == belt && drop.IndexTo == backpackSlot) return CheckBackpacks(drop);
    if (from == belt && drop.IndexFrom == backpackSlot &&
        (_playerBackpacks.GetQuantityItemsInCurrentBackpack() > 0 || to == _playerBackpacks.SelectedBackpack()))
        return false;  // a full backpack stays on, and none goes into itself
    const Item *back = drop.Cell.Thing, *thing = drop.ContainerFrom.Storage().At(drop.IndexFrom).Thing;
    if (!back || back == thing || (thing && SelectionManager::GoesInto(*thing, drop.Cell))) return true;
    if (from == belt && drop.IndexFrom == 1) return EquipmentSlots::IsItemForSecondCellBelt(*back);
    return _equipmentSlots.Accepts(drop.ContainerFrom.Storage(), drop.IndexFrom, *back);
}
// Another backpack takes the things of the worn one with it.
bool InventoryInfoManagerNEW::CheckBackpacks(const PutFilterData& drop) {
    if (&drop.ContainerFrom.Storage() == _playerBackpacks.SelectedBackpack()) return false;  // it would carry itself
    const Item* backpack = drop.ContainerFrom.Storage().At(drop.IndexFrom).Thing;
    IStorage* storage = backpack ? _playerBackpacks.GetBackpack(backpack->Uid.Uid) : nullptr;
    if (!storage) return false;
    const int load = _playerBackpacks.GetQuantityItemsInCurrentBackpack();
    if (!load || storage == _playerBackpacks.SelectedBackpack() ||
        _playerBackpacks.GetSizeBackpackForItem(backpack->Uid.Uid) - PlayerBackpacksManager::GetQuantity(storage) >=
            load)
        return true;
    const engine::Vector3 place = _view ? _view->GetBeltCellPosition(backpackSlot) : engine::Vector3();
    if (_isListen)
        _hints.Show({place.x, place.y}, "NoDragBackpack", ui::HintDirection::Right, ui::HintType::Status,
                    ui::HintViewType::Base, {});
    return false;
}
void InventoryInfoManagerNEW::OnPut(const PutFilterData& drop) {
    if (&drop.ContainerTo.Storage() == &_playerBackpacks.GetBeltStorage() && drop.IndexTo == backpackSlot)
        _playerBackpacks.TransferItemsFromCurrentToBackpack(
            drop.ContainerFrom.Storage().At(drop.IndexFrom).Thing->Uid.Uid);
}

// Who has picked a thing may as well click the free place that is framed for it.
void InventoryInfoManagerNEW::OnSlotClick(int index, IStorage& storage) {
    const Cell* picked = _selectionManager.Selected();
    const bool isForHere = picked && picked->Thing && &_selectionManager.SelectedContainer()->Storage() != &storage &&
                           storage.At(index).IsEmpty() && _equipmentSlots.Accepts(storage, index, *picked->Thing);
    if (!isForHere) return void(_selectionManager.OnClick(index, storage));
    if (_selectionManager.OnDrag(index, storage) && &storage == &_playerBackpacks.GetBeltStorage()) _onDragToBelt.Fire();
}
void InventoryInfoManagerNEW::OnBeltDrag(int index, IStorage& storage) {
    if (index == storage.Length() - 1)  // onto the figure
        _putInPlayer.DistributionItemsInRightPlaces();
    else if (_selectionManager.OnDrag(index, storage))
        _onDragToBelt.Fire();
}

}  // namespace items

SERVICE(items::InventoryInfoManagerNEW)
SERVICE(items::InventoryInfoManagerNEWTransitions)
