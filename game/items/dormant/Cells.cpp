/*
 * Puts the contents of storages, products and crates on the screen as cells. A container display
 * makes cells from a prefab until there are enough for its storage, then copies each storage cell
 * into its view on Refresh. The views don't watch the storage in this code, so a change shows only
 * after the next Refresh. The inventory panel hands such work on to two drag grids, one for the
 * pockets and one for the belt.
 */
#include "game/items/dormant/Cells.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/artefacts/ArtefactLevelView.h"
#include "game/items/artefacts/DurabilityView.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/cells/CellSetIcon.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIVideoCell::Listen(engine::Callback<> onClick, const std::string& cost) {
    _showButton->Listen(std::move(onClick));
    _cost->SetText(cost);
}
void UIVideoCell::SwitchTimer(int step, int maxStep) {
    // The countdown shows only when no step is left: (0, 5) gives "0/5" with the timer, (3, 5)
    // gives "3/5" without it.
    _timer->Object().SetActive(step < 1);
    _step->SetText(engine::Format("{0}/{1}", step, maxStep));
}

// Leaves the selection mark alone; the container display sets that separately after this call.
void UIItemCell::Set(items::Cell& cell) {
    if (!cell.Thing) return Clear();
    const bool isWeapon = cell.Thing->Kind == ThingClass::Weapon;
    // The models are asked only for ThingClass::Weapon, so _weapons has to be injected before such
    // a cell is set.
    const auto* weapon = isWeapon ? _weapons->Get(cell.Thing->Uid.Uid) : nullptr;
    ui::UISupport::SetSprite(_icon.Get(), cell.Thing->Icon);
    // The cast cuts off fractions: a damage of 24.7 reads 24. A weapon without a model falls back
    // to its quantity.
    _amount->SetText(engine::ToText(weapon ? static_cast<int>(weapon->MaxDamage()) : cell.Quantity));
    _weaponIcons->SetActive(isWeapon);
    // At zero the wear bar is hidden, not drawn empty.
    _wear->Object().SetActive(cell.DurabilityPercent() > 0);
    _wear->SetFillAmount(cell.DurabilityPercent());
}
void UIItemCell::Clear() {
    ui::UISupport::SetSprite(_icon.Get(), "");
    _amount->SetText("");
    _weaponIcons->SetActive(false);
    _wear->Object().SetActive(false);
}

void UIContainerDisplay::Initialize(IStorage& storage) {
    _storage = &storage;
    // Cells are only added, never destroyed, so a second call reuses them: going from 10 places to
    // 15 makes 5 more. New cells have no click handler yet, so Listen belongs after this.
    while (static_cast<int>(_cells.size()) < storage.Length())
        _cells.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &Object()}));
    Refresh();
}
void UIContainerDisplay::Refresh() {
    for (int i = 0; i < static_cast<int>(_cells.size()); ++i) {
        _cells[i]->Object().SetActive(i < _storage->Length());
        // Spare cells from a longer storage are hidden and skipped, as At(i) would lie past the
        // end. With 15 cells and 10 places, 10 to 14 are passed over.
        if (i >= _storage->Length()) continue;
        items::Cell& cell = _storage->At(i);
        _cells[i]->Set(cell);
        // An empty place is never shown as selected, even if its storage cell still has the flag
        // set.
        cell.Thing&& cell.Selected ? _cells[i]->Select() : _cells[i]->Deselect();
    }
}
void UIContainerDisplay::Listen(const engine::Callback<int>& onClick) {
    // The position in _cells is also the storage index, so a click reports the place that was
    // touched.
    for (int i = 0; const auto& cell : _cells) cell->Listen(i++, onClick);
}
void UIContainerDisplay::Unlisten() {
    for (const auto& cell : _cells) cell->Unlisten();
}

void UIRegularIAPCell::Set(const std::string& header, const std::string& icon, int dublons, const std::string& cost,
                           const std::string& sale) {
    _name->SetText(header);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _count->SetText(engine::ToText(dublons));
    _cost->SetText(cost);
    _sale->SetText(sale);
}

void UIDropContainerCell::Set(const items::Item& item, int count, const std::string& name) {
    ui::UISupport::SetSprite(_icon.Get(), item.Icon);
    _count->SetText(engine::ToText(count));
    _name->SetText(name);
}
void UIDropContainerCell::Clear() {
    ui::UISupport::SetSprite(_icon.Get(), "");
    _count->SetText(""), _name->SetText("");
}

void UIInventoryPanel::SetInventory(IStorage& inventory) { _inventory->Initialize(inventory); }
void UIInventoryPanel::SetBelt(IStorage& belt) { _belt->Initialize(belt); }
// Both grids get the same handlers and the same drag item, so one set of actions serves pockets
// and belt.
void UIInventoryPanel::Listen(const Actions& actions, UIDragItem* dragItem) {
    for (const auto& grid : {_inventory, _belt}) grid->Listen(actions.OnClick, actions.OnDrag, dragItem);
    _use->Listen(actions.OnUse), _split->Listen(actions.OnSplit), _remove->Listen(actions.OnRemove);
}
// Undoes all of Listen: both grids and the three buttons.
void UIInventoryPanel::Unlisten() {
    for (const auto& grid : {_inventory, _belt}) grid->Unlisten();
    for (const auto& button : {_use, _split, _remove}) button->Unlisten();
}
void UIInventoryPanel::Refresh() { _belt->Refresh(), _inventory->Refresh(); }
void UIInventoryPanel::SetDublon(int count) { _dublon->SetText(engine::ToText(count)); }
void UIInventoryPanel::ShowInventoryFull(bool on) { _inventoryFull->SetActive(on); }

}  // namespace items

COMPONENT(items::UIVideoCell)
COMPONENT(items::UIItemCell)
COMPONENT(items::UIMainBeltCell)
COMPONENT(items::UIContainerDisplay)
COMPONENT(items::UIRegularIAPCell)
COMPONENT(items::UIDragPlayerCell)
COMPONENT(items::UIDropContainerCell)
COMPONENT(items::UIDropContainerCellUnknown)
COMPONENT(items::UIInventoryPanel)
