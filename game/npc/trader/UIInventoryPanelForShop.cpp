#include "game/npc/trader/UIInventoryPanelForShop.h"

#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/cells/UIFilteredDragContainerDisplay.h"
#include "game/items/storage/AbstractContainer.h"

namespace npc {

using items::ThingClass;

namespace {

constexpr int weapons = 2;  // places of the belt
bool IsWeapon(ThingClass kind) { return kind == ThingClass::Weapon || kind == ThingClass::LongrangedWeapon; }
void SetBackground(items::AbstractDragCell* cell, const char* sprite) {
    if (auto* place = dynamic_cast<items::UIDragItemCell*>(cell)) place->SetBackground(sprite);
}

}  // namespace

// --- What he wears ---

void UiEquipmentContainer::Set(items::IStorage& equipment, const items::AbstractContainer& belt) {
    if (!_equipmentStorage) {
        _equipmentStorage = &equipment, _beltStorage = &belt.Storage();
        _equipment->Initialize(equipment);
        for (int i = 0;
             const char* sprite : {"UIicon_clothes_06", "UIicon_clothes_05", "UIicon_clothes_07", "UIicon_clothes_08"})
            SetBackground(_equipment->Cells()[i++].Get(), sprite);
    }
    // Tools and bandages hang there, too, and are nobody's business here.
    _belt->Initialize(
        items::SubContainer(belt.Storage(), belt.Database(), 0, weapons),
        [](const items::Cell& cell) { return cell.Thing && IsWeapon(cell.Thing->Kind); }, weapons);
    for (const auto& [cell, index] : _belt->Cells())
        SetBackground(cell.Get(), index ? "UIicon_clothes_02" : "UIicon_clothes_01");
    Refresh();
}
void UiEquipmentContainer::Listen(const Touch& onClick, const Touch& onDrag, items::UIDragItem* dragItem) {
    _equipment->Listen(onClick, onDrag, dragItem);
    _belt->Listen(onClick, onDrag, dragItem);
}
void UiEquipmentContainer::Unlisten() { _equipment->Unlisten(), _belt->Unlisten(); }
void UiEquipmentContainer::Refresh() { _equipment->Refresh(), _belt->Refresh(); }

items::IStorage* UiEquipmentContainer::GetStorage(ThingClass kind) const {
    if (IsWeapon(kind)) return _beltStorage.Get();
    return GetIndex(kind, 0) < 0 ? nullptr : _equipmentStorage.Get();
}
int UiEquipmentContainer::GetIndex(ThingClass kind, int index) const {
    switch (kind) {
        case ThingClass::Hat:
            return 0;
        case ThingClass::Cape:
            return 1;
        case ThingClass::Pants:
            return 2;
        case ThingClass::Boots:
            return 3;
        default:
            break;
    }
    if (!IsWeapon(kind) || index < 0) return -1;
    if (index < weapons) return index;
    for (int free = 0; free < weapons; ++free)
        if (!_beltStorage->At(free).Thing) return free;
    return -1;
}
bool UiEquipmentContainer::TryPut(items::Cell& cell) {
    const ThingClass kind = cell.Thing->Kind;
    const int index = GetIndex(kind, weapons);
    if (index < 0 || !GetStorage(kind)->At(index).IsEmpty()) return false;
    GetStorage(kind)->At(index).Swap(cell);
    GetStorage(kind)->Fire();
    return true;
}

// --- What he carries ---

void UIInventoryPanelForShop::SetArtifacts(items::IStorage& inventory) {
    const int rows = (inventory.Length() + 3) / 4;
    _artifacts->Initialize(
        inventory,
        [](const items::Cell& cell) { return cell.Thing && items::ArtefactsFromTables::IsArtefact(*cell.Thing); },
        rows * 4);
    _artifacts->Refresh();
}
void UIInventoryPanelForShop::Refresh() { _equipment->Refresh(), _artifacts->Refresh(); }
void UIInventoryPanelForShop::Unlisten() {
    _equipment->Unlisten();
    _artifacts->Unlisten();
    _artifactScroll->SetVerticalPosition(1);
}

}  // namespace npc

COMPONENT(npc::UiEquipmentContainer)
COMPONENT(npc::UIInventoryPanelForShop)
