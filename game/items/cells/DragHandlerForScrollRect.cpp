/*
 * Decides for a cell in a scrolled list whether a drag belongs to the list or to the cell. The
 * choice is made once, when the drag begins, and kept in _scrolls, so that the list gets begin,
 * moves and end together or not at all. A press counts as a click until a drag begins.
 */
#include "game/items/cells/DragHandlerForScrollRect.h"

#include "engine/scene/ComponentType.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/storage/Cell.h"

namespace items {

bool DragHandlerForScrollRect::CanDragThrough(const AbstractDragCell* cell) { return !cell || !cell->HasItem(); }

void DragHandlerForScrollRect::OnPointerUp(engine::PointerEvent&) {
    if (_needClick) _onClick();
    _needClick = false;
}
// Passed up whatever the cell holds, since the choice falls only in OnBeginDrag.
void DragHandlerForScrollRect::OnPotentialDrag(engine::PointerEvent& event) {
    engine::PassUp<engine::IPotentialDrag>(event, Object());
}
void DragHandlerForScrollRect::OnBeginDrag(engine::PointerEvent& event) {
    // Cleared in both cases, so neither scrolling nor dragging a thing ends in a click.
    _needClick = false;
    _scrolls = CanDragThrough(Get<AbstractDragCell>());  // the cell itself drags the rest
    if (_scrolls) engine::PassUp<engine::IDragBegin>(event, Object());
}
void DragHandlerForScrollRect::OnDrag(engine::PointerEvent& event) {
    if (_scrolls) engine::PassUp<engine::IDragMove>(event, Object());
}
void DragHandlerForScrollRect::OnEndDrag(engine::PointerEvent& event) {
    if (_scrolls) engine::PassUp<engine::IDragEnd>(event, Object());
}

}  // namespace items

COMPONENT(items::DragHandlerForScrollRect)
