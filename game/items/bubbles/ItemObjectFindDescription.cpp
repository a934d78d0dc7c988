/*
 * Lets an element tell about the thing it shows: SetItem stores uid and icon, and a tap calls Show
 * unless the name is empty.
 */
#include "game/items/bubbles/ItemObjectFindDescription.h"

#include "engine/scene/ComponentType.h"
#include "game/items/table/Item.h"

namespace items {

void ItemObjectFindDescription::SetItem(const Item* item) {
    item ? SetItem(item->Uid.Uid, item->Icon) : SetItem("", "");
}
void ItemObjectFindDescription::OnPointerClick(engine::PointerEvent&) {
    if (!_name.empty()) Show();
}

}  // namespace items

COMPONENT(items::ItemObjectFindDescription)
