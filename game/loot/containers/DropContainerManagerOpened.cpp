#include "game/loot/containers/DropContainerManagerOpened.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/InventoryFullHint.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/PutFilterData.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/containers/DropLimitDropContainerManager.h"
#include "game/player/death/DropManCreator.h"
#include "game/player/tabs/MainWindows.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace loot {

// --- The view ---

void UIDropContainerPanel::Set(items::IStorage& storage) { _inventory->Initialize(storage, false); }
void UIDropContainerPanel::SetParameters(const std::string& header) { _header->SetText(engine::Upper(header)); }
void UIDropContainerPanel::Listen(engine::Callback<> onTakeAll, const items::AbstractDragCell::Touch& onInventory,
                                  const items::AbstractDragCell::Touch& onInventoryDrag, items::UIDragItem* dragItem) {
    _onTakeAll->Listen(std::move(onTakeAll));
    _inventory->Listen(onInventory, onInventoryDrag, dragItem);
}
void UIDropContainerPanel::ShowShopButton(engine::Callback<> onBank) {
    _bank->Object().SetActive(bool(onBank));
    _bank->Listen(std::move(onBank));
}
void UIDropContainerPanel::Unlisten() { _onTakeAll->Unlisten(), _inventory->Unlisten(); }
void UIDropContainerPanel::Refresh() { _inventory->Refresh(); }
void UIDropContainerPanel::ShowInventoryFull() { _inventoryFull->Show(); }

// --- Its manager ---

DropContainerManagerOpened::DropContainerManagerOpened(UIDropContainerPanel* view,
                                                       DropContainerManagerOpenedNeeds needs)
    : Extends(view), DropContainerManagerOpenedNeeds(needs) {
    _selectionManager.OnPut().Listen(this, &DropContainerManagerOpened::OnPut);
}
bool DropContainerManagerOpened::IsGone() const { return !_dropContainerManager.Current(); }
std::string DropContainerManagerOpened::Placement() const {
    return "DropContainers." + (_current ? _current->Uid : "");
}
std::string DropContainerManagerOpened::StorageUid() const { return _current ? _current->ItemsToDrop->Uid() : ""; }
bool DropContainerManagerOpened::IsEmpty() const { return !items::PlayerBackpacksManager::GetQuantity(_found.get()); }

void DropContainerManagerOpened::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _current = _dropContainerManager.Current();
    if (!_current) return;
    _found = _current->ItemsToDrop;
    _openedAt = _view->GetWorld().GetClock().Real();
    RemoveOpenedRecipes();
    if (_current->Uid != "PlayerCorpse") _dropLimit.CheckDrop(*_current->ItemsToDrop);
    _view->Set(*_current->ItemsToDrop);
    _view->SetParameters(_items.Contains(_current->Uid) ? _localization.Get(_current->Uid, "Name")
                                                        : _localization.Get(_current->Name));
    engine::Callback<> shop;
    if (_mainWindows.Offers("Shop")) shop = {this, [this] { _mainWindows.Open("Shop"); }};
    _view->ShowShopButton(std::move(shop));
    _statisticsAdd.Fire("player.open." + _current->Uid, 1);
    _noiseHappened.Fire(actions::NoiseType::OpenDrop);
}
void DropContainerManagerOpened::RemoveOpenedRecipes() {
    if (!_worldRecipes) return;
    for (items::Cell& cell : _current->ItemsToDrop->Cells())
        if (cell.Thing && _worldRecipes->IsRecipeOpened(cell.Thing->Uid.Uid)) cell.Reset();
}
void DropContainerManagerOpened::Detach() {
    Extends::Detach();
    if (!_current) return;
    const engine::Ref<Container> closed = std::exchange(_current, nullptr);
    for (const char* key : {"close.drop.", "player.loot."}) _statisticsAdd.Fire(key + closed->Uid, 1);
    _statisticsAdd.Fire("interface.backpack.exit", 1);
    _dropManCreator.ChangeDrop(closed->Uid, *closed->ItemsToDrop);
    const bool isLast = _dropContainerManager.Current() == closed.Get();
    if (isLast) _dropContainerManager.SaveCurrentContainer();
    if (!closed->IsEmpty()) return;
    if (isLast) _dropContainerManager.Leave();
    constexpr const char* passing[] = {"Shark", "PlayerCorpse", "Monster"};  // of them nothing stays
    if (std::ranges::none_of(passing, [&](const char* each) { return engine::Contains(closed->Uid, each); })) return;
    _removeDropContainer.Fire();
    _dropContainerManager.Destroy(*closed);
}

void DropContainerManagerOpened::Listen() {
    if (!_view || !_current || std::exchange(_isListen, true)) return;
    _selectionManager.Register({_found.get()});
    _selectionManager.Listen({this, &DropContainerManagerOpened::Refresh});
    _selectionManager.PutFilter(this, [this](const items::PutFilterData& drop) {
        return _current ||
               (&drop.ContainerFrom.Storage() != _found.get() && &drop.ContainerTo.Storage() != _found.get());
    });
    _view->Listen({this, &DropContainerManagerOpened::OnTakeAll},
                  {&_selectionManager, &items::SelectionManager::OnClick},
                  {&_selectionManager, &items::SelectionManager::OnDrag}, _dragItem);
    Refresh();
}
void DropContainerManagerOpened::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &DropContainerManagerOpened::Refresh});
    _selectionManager.PutUnfilter(this);
    _selectionManager.Unregister({_found.get()});
    Extends::Unlisten();
}
void DropContainerManagerOpened::Refresh() { _view->Refresh(); }

// What the player takes out by hand counts as found; once he puts something in, the content is no longer doubled.
void DropContainerManagerOpened::OnPut(const items::PutFilterData& drop) {
    if (!_current) return;
    const items::IStorage *found = _current->ItemsToDrop.get(), *from = &drop.ContainerFrom.Storage();
    const items::Cell& dragged = drop.ContainerFrom.Storage().At(drop.IndexFrom);
    if (from == &_playerBackpacks.GetBackpackStorage() || drop.Cell.Thing) _current->IsDoubled = false;
    if (from != found || &drop.ContainerTo.Storage() == found || dragged.Thing->Uid.Uid == "Canister") return;
    for (const char* key : {"item.add.", "item.take."}) _statisticsAdd.Fire(key + dragged.Thing->Uid.Uid, drop.Count);
}

// Weapons and clothes are put on where there is room, the rest goes into the backpack. Who takes it before he can have
// read what it is is told then.
void DropContainerManagerOpened::OnTakeAll() {
    constexpr double toRead = 1;  // second
    if (!_current) return _onBack.Fire();
    const bool isRead = _view->GetWorld().GetClock().Real() > _openedAt + toRead;
    _statisticsAdd.Fire("drop.takeall", 1);
    items::Storage& found = *_current->ItemsToDrop;
    const int before = found.Pieces();
    for (items::Cell& cell : found.Cells()) {
        if (!cell.Thing || !_equipmentSlots.DistributionItemOnBelt(items::ItemForAdd::Of(cell), "drop")) continue;
        if (!isRead) _addItemMessage.Fire(cell.Thing->Uid, 1);
        cell.Remove(1);
    }
    if (!IsEmpty()) {
        items::AddItemData data{
            .Items = items::ItemsForAdd(found), .Placement = Placement(), .NoMessageOnScreen = isRead};
        bool all = false;
        data.OnSpaceEnough = {this, [&](bool) { all = true; }};
        data.NoSpace = {this, &DropContainerManagerOpened::NoSpace};
        _addItemGroup.Fire(data);
        if (all) found.Clear(true);
    }
    const bool any = !before || found.Pieces() < before;
    if (any) _view->GetWorld().Get<ui::InterfaceSounds>().Play("Take");
    _selectionManager.AllMoved(found, any);
    // What he took may end a quest, whose cutscene has closed this window by now.
    if (!_current) return _dropContainerManager.SaveCurrentContainer();
    if (IsEmpty()) _onBack.Fire();
}
void DropContainerManagerOpened::NoSpace(const items::ItemsForAdd& placed) {
    for (const items::ItemForAdd& thing : placed.Items)
        for (int left = thing.Quantity; items::Cell & cell : _found->Cells()) {
            const bool isIt = cell.Thing && cell.Thing->Uid.Uid == thing.Uid && cell.Rare == thing.Rare &&
                              cell.ArtefactUnique == thing.ArtefactUnique && cell.BagUnique == thing.BagUnique;
            const int count = isIt ? std::min(left, cell.Quantity) : 0;
            if (count > 0) cell.Remove(count), left -= count;
        }
    _view->ShowInventoryFull();
}

}  // namespace loot

COMPONENT(loot::UIDropContainerPanel)
SERVICE(loot::DropContainerManagerOpened)
