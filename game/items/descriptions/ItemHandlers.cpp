#include "game/items/descriptions/ItemHandlers.h"

#include "engine/container/Service.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/cells/AbstractUpgradableResultSlot.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/descriptions/DescriptionsClicker.h"
#include "game/items/descriptions/ItemDescriptionWindowManager.h"
#include "game/items/descriptions/NewDescriptionsSignal.h"
#include "game/items/table/Items.h"

namespace items {

void AbstractItemHandler::Act(engine::SceneObject& element, ClickType type) {
    if (type == ClickType::Drag) return _window.OnClose();
    if (type != ClickType::Down) return;
    Cell* cell = Get(element);
    if (!cell || !cell->Thing || cell->Thing->Uid.Uid.empty()) return;
    _analytics.ShowItemHint(cell->Thing->Uid.Uid);
    _window.Open({.Obj = element.Get<engine::Rectangle>(),
                  .ArtefactUnique = cell->ArtefactUnique,
                  .Rare = cell->Rare,
                  .Stars = cell->Stars,
                  .Durability = cell->Durability,
                  .Item = cell->Thing,
                  .BagUnique = cell->BagUnique,
                  .Cell = cell,
                  .WithoutUseButton = WithoutUseButton()});
    _window.Show();
}
Cell* AbstractItemHandler::Made(const Item* item, int quantity, int durability, int rare, int stars) {
    if (!item) return nullptr;
    _made.Reset();
    _made.Put(*item, quantity, durability, rare, stars, 0, 0);
    return &_made;
}

Cell* ItemHandler::Get(engine::SceneObject& element) {
    const auto* shown = element.Get<AbstractDragCell>();
    return shown && shown->HasItem() ? shown->Cell() : nullptr;
}
Cell* ItemHandler2::Get(engine::SceneObject& element) {
    const auto* shown = element.Get<AbstractUpgradableResultSlot>();
    return shown ? Made(shown->Item(), 1, 0, shown->Rare()) : nullptr;
}
Cell* ItemHandler3::Get(engine::SceneObject& element) {
    const auto* shown = element.Get<UISimpleCell>();
    if (!shown || !_items.Contains(shown->Item().Uid)) return nullptr;
    const ItemForAdd& thing = shown->Item();
    return Made(_items.Get(thing.Uid), thing.Quantity, thing.Durability, thing.Rare, thing.Stars);
}
Cell* ItemHandler4::Get(engine::SceneObject& element) {
    const auto* shown = element.Get<DescriptionsClickerWithItem>();
    return shown && _items.Contains(shown->ItemUid) ? Made(_items.Get(shown->ItemUid)) : nullptr;
}

}  // namespace items

SERVICE(items::ItemHandler)
SERVICE(items::ItemHandler2)
SERVICE(items::ItemHandler3)
SERVICE(items::ItemHandler4)
