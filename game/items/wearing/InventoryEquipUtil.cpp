#include "game/items/wearing/InventoryEquipUtil.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"

namespace items {

bool InventoryEquipUtil::TryEquip(const ItemForAdd& thing, const std::string& itemPlacement,
                                  const std::string& distributionPlacement) {
    if (!_equipmentSlots.DistributionItemOnBelt(thing, distributionPlacement)) return false;
    if (_items.Get(thing.Uid)->Kind == ThingClass::Backpack) return true;
    for (const char* key : {"item.add.", "item.take.", "achi.collect."})
        _statisticsAdd.Fire(key + thing.Uid, thing.Quantity);
    _analytics.GetItem(itemPlacement, thing.Uid, thing.Quantity);
    _analytics.ResourcesGet(thing.Uid, thing.Quantity);
    return true;
}

}  // namespace items

SERVICE(items::InventoryEquipUtil)
