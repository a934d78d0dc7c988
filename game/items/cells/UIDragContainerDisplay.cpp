/*
 * Shows a storage as a row of widgets in which widget i stands for cell i. Initialize finds or
 * makes the widgets and binds the touch handlers, and Refresh then copies the storage's state into
 * them. Listen may come before or after Initialize, because the handlers are kept. Initialize
 * leaves the widgets blank, so Refresh has to follow.
 */
#include "game/items/cells/UIDragContainerDisplay.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/support/UIAtlases.h"

#include <algorithm>

namespace items {

void UIDragContainerDisplay::Initialize(IStorage& storage, bool withEmptyCells) {
    Initialize(storage, withEmptyCells ? storage.Length() : storage.CountUnblocked());
}
void UIDragContainerDisplay::Initialize(IStorage& storage, int length) {
    _storage = &storage;
    // A negative length would turn into a huge unsigned number, and the loop below would go on
    // making cells.
    _length = static_cast<std::size_t>(std::max(length, 0));
    // Children are gathered while the list is still empty, so a second Initialize doesn't add them
    // twice.
    if (_cells.empty() && _cellsInChilds)
        for (AbstractDragCell* each : Object().GetAllBelow<AbstractDragCell>(engine::Inactive::Include))
            _cells.emplace_back(each);
    engine::SceneObject& place = _place ? _place->Object() : Object();
    while (_prefab && _di && _cells.size() < _length)
        _cells.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &place}));
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        if (!_cells[i]) continue;
        _cells[i]->Object().SetActive(i < _length);
        _cells[i]->Clear();
    }
    Bind();
}

void UIDragContainerDisplay::Refresh() {
    if (!_storage) return;
    const CellRange cells = _storage->Cells();
    const auto& icons = GetWorld().Get<ui::UIAtlases>();
    for (const Cell& cell : cells)
        if (cell.Thing) icons.Prepare(cell.Thing->Icon);
    for (std::size_t i = 0; i < std::min({_cells.size(), cells.size(), _length}); ++i) {
        if (!_cells[i]) continue;
        Cell& cell = cells[i];
        AbstractDragCell& widget = *_cells[i];
        // Comes before the test for a thing, so that an empty cell also shows whether it is
        // blocked.
        widget.ShowBlocked(cell.IsBlocked());
        if (!cell.Thing) {
            widget.Clear();
            continue;
        }
        widget.Set(cell);
        cell.Selected ? widget.Select() : widget.Deselect();
    }
}

void UIDragContainerDisplay::Listen(const AbstractDragCell::Touch& onClick, const AbstractDragCell::Touch& onDrag,
                                    UIDragItem* dragItem) {
    _onClick = onClick, _onDrag = onDrag, _dragItem = dragItem;
    Bind();
}
void UIDragContainerDisplay::Bind() {
    if (!_storage) return;
    for (std::size_t i = 0; i < _cells.size(); ++i)
        if (_cells[i]) _cells[i]->Listen(static_cast<int>(i), _onClick, _onDrag, _dragItem.Get(), *_storage);
}
void UIDragContainerDisplay::Unlisten() {
    // Forgotten as well, or the next Initialize would hand them out again through Bind.
    _onClick = {}, _onDrag = {};
    for (const auto& each : _cells)
        if (each) each->Unlisten();
}
void UIDragContainerDisplay::AddCell(AbstractDragCell& cell) {
    // With a length of 5, widgets from index 5 on are dropped, the new one takes index 5 and the
    // length becomes 6. If there were fewer than 5, empty references fill the gap, and the loops
    // skip those.
    _cells.resize(_length++);
    _cells.emplace_back(&cell);
    cell.Clear();
}
void UIDragContainerDisplay::Clear() {
    _storage = nullptr;
    _cells.clear();
}

}  // namespace items

COMPONENT(items::UIDragContainerDisplay)
