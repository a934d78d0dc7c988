/*
 * Shows one cell of a storage and carries its thing under a finger. A touch reports the cell
 * through _onClick, and a drag then dims the icon and moves a UIDragItem along. On release the
 * source looks for an IEndDrag under the finger and calls its EndDrag; if that is another cell, it
 * reports its own index through _onDrag. The source compares its content before and after to
 * choose between flying back and hiding. _carries marks a drag that really began, and the later
 * steps do nothing without it.
 */
#include "game/items/cells/AbstractDragCell.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/CellSetIcon.h"
#include "game/items/cells/UIDragItem.h"
#include "game/ui/hints/HintStatusManager.h"

namespace items {

void AbstractDragCell::Inject(ui::HintStatusManager* hints, PlayerBackpacksManager* backpacks) {
    _hintStatusManager = hints;
    _playerBackpacksManager = backpacks;
}

// Index and storage are stored together, as the callbacks name a cell by both. Until this is
// called a touch reports no cell and no drag can begin.
void AbstractDragCell::Listen(int index, Touch onClick, Touch onDrag, UIDragItem* dragItem, IStorage& storage) {
    _index = index;
    _storage = &storage;
    _onClick = std::move(onClick);
    _onDrag = std::move(onDrag);
    _dragItem = dragItem;
}
// With _onClick empty, OnBeginDrag refuses new drags.
void AbstractDragCell::Unlisten() { _onClick = {}, _onDrag = {}; }
void AbstractDragCell::ListenEndDrag(engine::Callback<> onBeginDrag, engine::Callback<engine::SceneObject*> onEndDrag) {
    _onBeginDrag = std::move(onBeginDrag);
    _onEndDrag = std::move(onEndDrag);
}

// --- What it shows ---

void AbstractDragCell::Set(items::Cell& cell) {
    // Kept for an empty cell too, and Clear doesn't reset it, so Cell() still gives the place when
    // Item() is null.
    _cell = &cell;
    _item = cell.Thing;
    if (!_item) return Clear();
    if (_icon) _icon->Set(cell);
    if (_label) _label->SetText(engine::ToText(cell.Quantity));
    if (_fuelIcon) _fuelIcon->SetActive(_item->Kind == ThingClass::Fuel);
    if (_rareView) _rareView->Show(cell.Rare);
    if (_starsView) _starsView->Show(cell.Stars);
    Active();
}
void AbstractDragCell::Active() { _active = true; }
void AbstractDragCell::Clear() {
    _item = nullptr;
    _active = false;
    if (_icon) _icon->Enable(false);
    if (_label) _label->SetText("");
    if (_fuelIcon) _fuelIcon->SetActive(false);
    if (_rareView) _rareView->Show(0);
    if (_starsView) _starsView->Show(0);
    // An emptied cell loses its selection, while Set with a thing leaves the selection as it was.
    Deselect();
}
void AbstractDragCell::SetSelected(bool selected) {
    if (_select) _select->SetActive(selected);
}
void AbstractDragCell::Focus(bool on) {
    if (_fuelIcon) _fuelIcon->SetActive(!on && _item && _item->Kind == ThingClass::Fuel);
    if (_focusIcon) _focusIcon->SetActive(on);
    // A group dims the whole cell; without one just the icon fades. An empty cell in a group keeps
    // full alpha.
    if (auto* whole = Get<engine::Group>())
        whole->SetAlpha(on || !_item ? 1 : 0.45f);
    else if (_icon)
        _icon->Focus(on);
}

// --- The finger ---

bool AbstractDragCell::IsItemBackpackWithItems() const {
    // True just for a backpack in the storage "Belt" that still holds something. Without a
    // backpacks manager it is false, and the thing can be dragged.
    return _item && _storage && _storage->Uid() == "Belt" && _playerBackpacksManager &&
           _playerBackpacksManager->GetQuantityItemsInBackpack(_item->Uid.Uid) > 0;
}
void AbstractDragCell::OnPointerDown(engine::PointerEvent&) {
    if (_storage) _onClick(_index, *_storage);
    _onBeginDrag();
}
void AbstractDragCell::OnBeginDrag(engine::PointerEvent& event) {
    // Leaving here keeps _carries false, so the moves and the release of this finger are ignored.
    // The same holds for the filled backpack below, which shows a hint instead.
    if (!_active || !_onClick || !_dragItem || _dragItem->IsTaken(event)) return;
    if (IsItemBackpackWithItems()) {
        const engine::Vector3 here = GetTransform().Position();
        if (_hintStatusManager)
            _hintStatusManager->Show({here.x, here.y}, "NoDragBackpack", ui::HintDirection::Left, ui::HintType::Status,
                                     ui::HintViewType::Base, {}, true);
        return;
    }
    _carries = true;
    if (_icon) _icon->Lift(true);
    _dragItem->SetItem(_icon ? _icon->Get() : "", _label ? _label->GetText() : "");
    _dragItem->SetPosition(event);
}
// Clears _carries, so a release that comes after this drops nothing.
void AbstractDragCell::OnDisable() {  // its window closes
    if (!std::exchange(_carries, false)) return;
    if (_icon) _icon->Lift(false);
    if (_dragItem) _dragItem->Hide();
}
void AbstractDragCell::OnDrag(engine::PointerEvent& event) {
    if (_carries && _dragItem) _dragItem->SetPosition(event);
}
void AbstractDragCell::OnEndDrag(engine::PointerEvent& event) {
    if (!std::exchange(_carries, false)) return;
    if (_icon) _icon->Lift(false);
    // Copied before any callback can change the cell, as it is the measure for whether something
    // was taken.
    const CellContent before = _cell ? static_cast<const CellContent&>(*_cell) : CellContent();
    if (_storage && before.Thing && !_cell->Selected) _onClick(_index, *_storage);  // another finger has picked a thing
    const engine::Ref<engine::SceneObject> under = event.Entered;
    // The taker gets no word of the source: its _onDrag names just the target, so the pick made
    // through _onClick has to be this cell by now.
    if (auto* taker = under ? under->Get<IEndDrag>() : nullptr) taker->EndDrag();
    if (_dragItem) {  // what nobody took flies back, so that everybody sees it
        // If 5 pieces are dropped where nothing takes them, the content is equal and they fly
        // back; if some are taken, it differs and the drag item hides. Let go over its own cell,
        // it hides without a flight.
        const bool stays = under != &Object() && _cell && static_cast<const CellContent&>(*_cell) == before;
        stays ? _dragItem->FlyBack(GetTransform().Position()) : _dragItem->Hide();
    }
    // Comes last, when the move is done; the object is null if the finger was over nothing.
    _onEndDrag(under.Get());
}
void AbstractDragCell::EndDrag() {
    if (!_storage) return;
    // A copy, since _onDrag may change this very place in the storage.
    const CellContent before = _storage->At(_index);
    _onDrag(_index, *_storage);
    // Nothing landed if the content is the same or the cell shows nothing. The storage is tested
    // again because the callback ran in between.
    if (!_active || !_storage || _storage->At(_index) == before) return;
    engine::Transform& place = GetTransform();  // it has landed
    // Jumps to 1.15 of its size and shrinks back to 1, a small bounce that marks the landing.
    place.SetLocalScale(engine::Vector3::One() * 1.15f);
    GetWorld().Get<engine::Tweens>().Scale(place, 1, 0.18f);
}

}  // namespace items

COMPONENT(items::AbstractDragCell)
