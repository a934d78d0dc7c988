/*
 * Applies consumable items: Apply fires the effect and the sound, and Consume does this for a
 * cell, then counts the use, takes one away, gives what is left over and saves.
 */
#include "game/items/consuming/Consumator.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/consuming/Consume.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/Cell.h"

namespace items {

bool Consumator::Consumable(const Item& item) {
    return item.Kind == ThingClass::Food || item.Kind == ThingClass::Consumable || item.Kind == ThingClass::Water;
}
bool Consumator::Apply(const Item& item) {
    if (!Consumable(item)) return false;
    _consume.Fire(item);
    _playSound.Fire("consume");
    return true;
}
bool Consumator::Consume(Cell& cell) {
    const Item* item = cell.Thing;
    if (!item || !Apply(*item)) return false;
    // True, since the item has worked, though nothing is taken or counted: either it isn't used
    // up, or a handler of the signal has already changed the cell.
    if (!item->OnConsume.Remove || cell.Thing != item) return true;
    _statisticsInc.Fire("item.use." + item->Uid.Uid);
    if (item->Kind == ThingClass::Food) _statisticsInc.Fire("eat.anything");
    cell.Remove(1);
    if (!item->AfterUseItem.empty()) {
        // Given after the removal, so a cell just emptied can be free for it.
        AddItemData left{.Items = {item->AfterUseItem, 1},
                         .Placement = "Inventory.AfterUse",
                         .IfNotEnoughPlaceThenSendToMail = true,
                         .NoMessageAboutMail = true};
        _addItemGroup.Fire(left);
    }
    _dataService.Save();
    return true;
}

}  // namespace items

SERVICE(items::Consumator)
