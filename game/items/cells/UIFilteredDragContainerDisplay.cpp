/*
 * Maps chosen cells of a storage, or of a part of one, onto a row of widgets without gaps. Build
 * picks the indexes and pairs each with a widget, Refresh draws the paired cells, and touches are
 * bound to the storage's index instead of the place in the grid. The pairs stay until the next
 * Build even if contents change, and Build leaves the widgets blank until Refresh. The methods
 * that put things in need a storage from Initialize.
 */
#include "game/items/cells/UIFilteredDragContainerDisplay.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/AbstractContainer.h"
#include "game/items/storage/SuperStorage.h"

namespace items {

void UIFilteredDragContainerDisplay::Initialize(IStorage& storage, Filter filter, int size) {
    _storage = &storage, _filter = std::move(filter);
    Build(0, storage.Length(), size);
}
void UIFilteredDragContainerDisplay::Initialize(const SubContainer& part, Filter filter, int size) {
    _storage = &part.Storage(), _filter = std::move(filter);
    Build(part.Start(), part.End(), size);
}

void UIFilteredDragContainerDisplay::Build(int start, int end, int size) {
    _start = start, _end = end, _length = size < 0 ? end - start : size;
    std::vector<int> shown, free;
    for (int i = start; i < end; ++i) {
        const Cell& cell = _storage->At(i);
        // With _showFiltered the filter removes nothing here; Refresh can use it to set the focus
        // instead.
        const bool matches = _showFiltered || !_filter || _filter(cell);
        if (matches && (_showEmpty || cell.Thing) && !(_filterForHide && _filterForHide(cell)))
            shown.push_back(i);
        else if (_showEmpty && cell.IsEmpty())
            free.push_back(i);
    }
    // With _showEmpty on and _showFiltered off, a storage of rope, nothing, wood, nothing and a
    // filter for wood give index 2, then 1 and 3; the rope at 0 stays out.
    shown.insert(shown.end(), free.begin(), free.end());

    engine::SceneObject& place = _place ? _place->Object() : Object();
    while (_prefab && _di && static_cast<int>(_widgets.size()) < _length)
        _widgets.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &place}));
    _cells.clear();
    for (int i = 0; i < static_cast<int>(_widgets.size()); ++i) {
        AbstractDragCell& widget = *_widgets[i];
        const bool isShown = i < _length && i < static_cast<int>(shown.size());
        widget.Object().SetActive(isShown);
        // A reused widget may get another index now, so its old handlers go before Listen binds it
        // again.
        widget.Unlisten();
        widget.Clear();
        if (isShown) _cells.push_back({&widget, shown[i]});
    }
    Listen(_onClick, _onDrag, _dragItem.Get());
}

void UIFilteredDragContainerDisplay::Refresh() {
    if (!_storage) return;
    for (const auto& [widget, index] : _cells) {
        // The storage may have become shorter since Build took the index.
        if (!widget || index >= _storage->Length()) continue;
        Cell& cell = _storage->At(index);
        // Where empty cells aren't wanted, one that was emptied after Build keeps its place and
        // looks closed.
        widget->ShowBlocked(cell.IsBlocked() || (_showFiltered && !_showEmpty && !cell.Thing));
        if (!cell.Thing) {
            widget->Clear();
            if (_focusEligible) widget->Focus(false);
            continue;
        }
        widget->Set(cell);
        if (_focusEligible) widget->Focus(!_filter || _filter(cell));
        cell.Selected ? widget->Select() : widget->Deselect();
    }
}

void UIFilteredDragContainerDisplay::Listen(const AbstractDragCell::Touch& onClick,
                                            const AbstractDragCell::Touch& onDrag, UIDragItem* dragItem) {
    // Build passes these same fields by reference, so copies are taken before they are assigned.
    const AbstractDragCell::Touch click = onClick, drag = onDrag;
    _onClick = click, _onDrag = drag, _dragItem = dragItem;
    for (const auto& [widget, index] : _cells)
        if (widget) widget->Listen(index, click, drag, dragItem, *_storage);
}
void UIFilteredDragContainerDisplay::Unlisten() {
    _onClick = {}, _onDrag = {};
    for (const auto& each : _widgets)
        if (each) each->Unlisten();
}

bool UIFilteredDragContainerDisplay::Put(Cell& cell, int index) {
    if (!cell.Thing || !_storage->At(index).IsEmpty() || !_storage->Takes(index, *cell.Thing)) return false;
    // The target is empty, so the swap moves the thing over and leaves the source cell with the
    // free one's content.
    _storage->At(index).Swap(cell);
    _storage->Fire();
    return true;
}
bool UIFilteredDragContainerDisplay::TryPutCurrent(Cell& cell) {
    for (const auto& each : _cells)
        if (Put(cell, each.RealIndex)) return true;
    return false;
}
bool UIFilteredDragContainerDisplay::TryPutNew(Cell& cell) {
    // Searches the whole range in the storage's order, so it also finds free cells that the grid
    // doesn't show; the new Build can then bring them in.
    for (int i = _start; i < _end; ++i) {
        if (!Put(cell, i)) continue;
        Build(_start, _end, _length);
        return true;
    }
    return false;
}
bool UIFilteredDragContainerDisplay::TryPutSpecific(Cell& cell, const std::string& storageUid) {
    const auto* joined = dynamic_cast<const SuperStorage*>(_storage.Get());
    if (!joined) return false;
    int start = 0;
    for (IStorage* member : joined->Containers()) {
        // Members lie one after another: lengths of 10 and 5 give the second one the indexes 10 to
        // 14.
        const int end = start + member->Length();
        if (member->Uid() == storageUid)
            for (const auto& each : _cells)
                if (each.RealIndex >= start && each.RealIndex < end && Put(cell, each.RealIndex)) return true;
        start = end;
    }
    return false;
}

}  // namespace items

COMPONENT(items::UIFilteredDragContainerDisplay)
