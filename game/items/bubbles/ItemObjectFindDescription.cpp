#include "game/items/bubbles/ItemObjectFindDescription.h"

#include "engine/scene/ComponentType.h"
#include "game/items/table/Item.h"

namespace items {

void ItemObjectFindDescription::SetItem(const Item* item) {
    item ? SetItem(item->Uid.Uid, item->Icon) : SetItem("", "");
}
void ItemObjectFindDescription::OnPointerClick(engine::PointerEvent&) {
    if (_onClick && !_name.empty()) _onClick->Fire(*this);
}
void ItemObjectFindDescription::OnDisable() {
    if (_onHide) _onHide->Fire(*this);
}

}  // namespace items

COMPONENT(items::ItemObjectFindDescription)
