#include "game/items/actions/ActionWithItemsManager.h"

#include "engine/container/Service.h"
#include "game/craft/study/IRecipeStudyService.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/items/actions/ActionWithItemsView.h"
#include "game/items/artefacts/ArtefactCostsData.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/bags/BagWindowManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectableBackpackGetter.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/npc/trader/BuyDefineManager.h"
#include "game/npc/trader/RepairArtefactManager.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/IHealth.h"

namespace items {
namespace {

bool IsWearable(const Item& item) {
    return EquipmentSlots::IsItemForBelt(item) || EquipmentSlots::ClothIndex(item) >= 0 ||
           item.Kind == ThingClass::Backpack;
}
bool IsNotDefinedArtefact(const Cell& cell) {
    return cell.Rare > 0 && !cell.ArtefactUnique && ArtefactsFromTables::IsArtefact(*cell.Thing);
}
bool IsTaken(const Item& item) { return item.Kind == ThingClass::Perk || item.Kind == ThingClass::Coins; }

}  // namespace

ActionWithItemsManager::ActionWithItemsManager(ActionWithItemsManagerNeeds needs)
    : ActionWithItemsManagerNeeds(std::move(needs)),
      _ask(_windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>()) {}

void ActionWithItemsManager::AttachView(ActionWithItemsView& view) {
    view.Listen({this, [this] { UseSelector(_selection.Selected()); }}, {this, &ActionWithItemsManager::OnRemove},
                {this, &ActionWithItemsManager::OnSplit});
    _views.emplace_back(&view);
    Tick();  // its first frame shows them as they are
}
void ActionWithItemsManager::DetachView(ActionWithItemsView& view) {
    view.Unlisten();
    std::erase_if(_views, [&](const auto& each) { return each == &view; });
}
void ActionWithItemsManager::Tick() {
    if (_views.empty()) return;
    const Cell* cell = _selection.Selected();
    const std::string text = GetCellUseText(cell);
    const bool use = IsEnableUseButton(cell), remove = IsEnableRemoveButton(), split = IsEnableSplitButton();
    for (const auto& view : _views) {
        if (!view) continue;
        view->EnableUseButton(use, text);
        if (cell && cell->Thing) view->SetUseButtonItem(cell->Thing->Uid.Uid);
        view->EnableRemoveButton(remove);
        view->EnableSplitButton(split);
    }
}

// --- What it can be used for ---

bool ActionWithItemsManager::IsWorn(const Cell* cell) const {
    return _playerBackpacks.GetBeltStorage().GetIndex(*cell) >= 0 ||
           _playerBackpacks.GetEquipmentStorage().GetIndex(*cell) >= 0;
}
std::string ActionWithItemsManager::GetCellUseText(const Cell* cell) const {
    auto key = [&]() -> const char* {
        if (!cell || !cell->Thing) return "Inventory.Use";
        const Item& item = *cell->Thing;
        if (cell->IsBroken()) return "Inventory.Repair";
        if (IsNotDefinedArtefact(*cell)) return "Inventory.Define";
        if (item.Kind == ThingClass::Food) return "Inventory.Eat";
        const bool isDrunk = _effects.Gives(item.Uid.Uid, "Thirst") > _effects.Gives(item.Uid.Uid, "Hunger");
        if (item.Kind == ThingClass::Water || (item.Kind == ThingClass::Consumable && isDrunk))
            return "Inventory.Drink";
        if (item.Kind == ThingClass::Consumable)
            return item.Group == ThingGroup::Food ? "Inventory.Eat" : "Inventory.Use";
        if (IsTaken(item)) return "Inventory.Take";
        if (item.Kind == ThingClass::Bag) return "Inventory.Open";
        if (item.Kind == ThingClass::Blueprint) return "Crafting.Unlock";
        if (!IsWearable(item) || IsWorn(cell)) return "Inventory.Use";
        return EquipmentSlots::IsItemForBelt(item) ? "Inventory.EquipWeapon" : "Inventory.Equip";
    };
    return _localization.Get(key());
}
bool ActionWithItemsManager::IsEnableUseButton(const Cell* cell) const {
    if (!cell || !cell->Thing) return false;
    const Item& item = *cell->Thing;
    if (IsNotDefinedArtefact(*cell)) return true;
    if (IsWearable(item)) return !IsWorn(cell) || cell->IsBroken();
    if (item.Kind == ThingClass::Blueprint)
        return _recipeStudyService && _recipeStudyService->IsToStudy(item.Uid.Uid);
    if (item.Group == ThingGroup::Health && _health.GetCurrent() >= _health.GetMax()) return false;  // it would be lost
    return !BackpackManager::CurrentPanel->empty() &&
           (Consumator::Consumable(item) || IsTaken(item) || item.Kind == ThingClass::Bag);
}

void ActionWithItemsManager::UseSelector(Cell* cell) {
    if (!cell || !cell->Thing) return;
    const Item& item = *cell->Thing;
    if (cell->IsBroken()) {
        if (_repairArtefactManager) _repairArtefactManager->OpenRepairWindow(*cell);
        return _selection.Redraw();
    }
    if (IsNotDefinedArtefact(*cell)) {
        if (_buyDefineManager) _buyDefineManager->Define(*cell, ArtefactOperationPlace::Inventory);
        return _selection.Redraw();
    }
    if (Consumator::Consumable(item)) {
        _selection.Consume(cell);
    } else if (IsWearable(item)) {
        Equip(*cell);
    } else if (IsTaken(item)) {
        Take(*cell);
    } else if (item.Kind == ThingClass::Bag) {
        _bagWindow->Open(*cell);
    } else if (item.Kind == ThingClass::Blueprint) {
        if (_recipeStudyService) _recipeStudyService->OpenStudyWindow(item.Uid.Uid);
    }
}
// Equips also a thing that is only described, while no window shows where it lies.
void ActionWithItemsManager::Equip(Cell& cell) {
    if (_selection.Selected() == &cell) return _putInPlayer.Fire();
    for (IStorage* storage : _containersFactory.GetAllSavedContainers()) {
        const int index = storage->GetIndex(cell);
        if (index < 0) continue;
        _selection.Register({storage});
        _selection.Deselect();
        _selection.Select(index, *storage);
        _putInPlayer.Fire();
        return _selection.Unregister({storage});
    }
}
void ActionWithItemsManager::Take(Cell& cell) {
    AddItemData data{.Items = ItemsForAdd(cell), .IfNotEnoughPlaceThenSendToMail = true};
    if (const ISelectableBackpack* found = _selectableBackpackGetter.GetSelected()) data.Placement = found->Placement();
    cell.Reset();
    _addItemGroup.Fire(data);
    _selection.Redraw();
}

// --- Away with it ---

bool ActionWithItemsManager::IsBackpackWithItems(const IStorage* storage, const PlayerBackpacksManager& playerBackpacks,
                                                 const Item* item) {
    return storage == &playerBackpacks.GetBeltStorage() && item &&
           playerBackpacks.GetQuantityItemsInBackpack(item->Uid.Uid) > 0;
}
bool ActionWithItemsManager::IsBagWithItems(const Cell& cell, ContainersFactory& factory) {
    IStorage* bag = factory.GetBag(cell);
    return bag && PlayerBackpacksManager::GetQuantity(bag) > 0;
}
bool ActionWithItemsManager::IsEnableRemoveButton() const {
    const Cell* cell = _selection.Selected();
    return _selection.IsSelectedDesctructable() &&
           !IsBackpackWithItems(&_selection.SelectedContainer()->Storage(), _playerBackpacks, cell->Thing) &&
           !IsBagWithItems(*cell, _containersFactory);
}
void ActionWithItemsManager::OnRemove() {
    if (!IsEnableRemoveButton()) return;
    _selectedIndex = _selection.GetIndex();
    _selectedStorage = &_selection.SelectedContainer()->Storage();
    _ask.Fire({.Uid = "RemoveConstruction", .OnYes = {this, &ActionWithItemsManager::OnRemoveYes}});
}
void ActionWithItemsManager::OnRemoveYes() {
    if (!_selectedStorage) return;
    _selection.Deselect();
    _selection.Select(_selectedIndex, *_selectedStorage);
    if (!IsEnableRemoveButton()) return;
    IStorage* bag = _containersFactory.GetBag(*_selection.Selected());
    if (bag) _containersFactory.RemoveContainer(std::string(bag->Uid()));
    _selection.OnRemove();
    _playSound.Fire("delete_item");
    if (bag) _bagWindow->OnRemoved(*bag);
}

// --- Half of it ---

IStorage* ActionWithItemsManager::SplitStorage() const {
    const CellContainer* container = _selection.SelectedContainer();
    if (!container) return nullptr;
    const Cell* cell = _selection.Selected();
    IStorage& carried = _playerBackpacks.GetLargeBackpack().Storage();
    return IsWorn(cell) || carried.GetIndex(*cell) >= 0 ? &carried : &container->Storage();
}
bool ActionWithItemsManager::IsEnableSplitButton() const {
    const Cell* cell = _selection.Selected();
    return cell && cell->Thing && cell->Quantity > 1 && _selection.FindFree(*SplitStorage()) >= 0;
}
void ActionWithItemsManager::OnSplit() {
    if (!IsEnableSplitButton()) return;
    Cell& cell = *_selection.Selected();
    IStorage& storage = *SplitStorage();
    const int half = cell.Quantity / 2;
    storage.At(_selection.FindFree(storage)).Put(*cell.Thing, half);
    cell.Remove(half);
    _selection.Changed(storage);
    _selection.Redraw();
}

}  // namespace items

SERVICE(items::ActionWithItemsManager)
