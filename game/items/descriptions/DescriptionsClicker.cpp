/*
 * Turns a tap on an item element into a signal, taking it from the drag handler if one is there
 * and from the pointer click otherwise.
 */
#include "game/items/descriptions/DescriptionsClicker.h"

#include "engine/scene/ComponentType.h"
#include "game/items/cells/DragHandlerForScrollRect.h"
#include "game/items/descriptions/NewDescriptionsSignal.h"

namespace items {

void DescriptionsClicker::Awake() {
    auto* drag = Get<DragHandlerForScrollRect>();
    if (!drag) return;
    // The pointer click is dropped from here on, so one tap can't reach Click by both ways.
    _needClick = false;
    drag->Listen({this, &DescriptionsClicker::Click});
}
void DescriptionsClicker::Click() {
    if (!Enabled()) return;
    if (_signal) _signal->Fire(&Object(), ClickType::Down);
}

}  // namespace items

COMPONENT(items::DescriptionsClicker)
COMPONENT(items::DescriptionsClickerWithItem)
