#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct StatisticsAdd;
}

namespace items {

class EquipmentSlots;
class Items;
struct ItemForAdd;

// Gives the player a piece of his gear where he wears it. Who gets false gives it through AddItemGroup.
class InventoryEquipUtil final : public engine::Implements<> {
public:
    InventoryEquipUtil(Items& items, EquipmentSlots& equipmentSlots, app::StatisticsAdd& statisticsAdd,
                       ads::AnalyticsRaft& analytics)
        : _items(items), _equipmentSlots(equipmentSlots), _statisticsAdd(statisticsAdd), _analytics(analytics) {}
    bool TryEquip(const ItemForAdd& thing, const std::string& itemPlacement, const std::string& distributionPlacement);

private:
    Items& _items;
    EquipmentSlots& _equipmentSlots;
    app::StatisticsAdd& _statisticsAdd;
    ads::AnalyticsRaft& _analytics;
};

}  // namespace items
