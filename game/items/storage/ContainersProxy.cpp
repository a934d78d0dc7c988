#include "game/items/storage/ContainersProxy.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Ingredient.h"

#include <algorithm>

namespace items {

void ContainersProxy::RemoveItems(const std::vector<Ingredient>& ingredients, const StackContainer& container,
                                  const std::string& stationId, const std::string& objectId) {
    const StackContainer& bags = _backpacks.GetInventoryWithBags();
    for (const Ingredient& each : ingredients) {  // his quick slot gives only what his bags lack
        const int fromBags = std::min(each.Amount, bags.Count(each.Thing));
        bool isSpent = fromBags > 0 && bags.Remove(each.Thing, fromBags);
        isSpent |= fromBags < each.Amount && container.Remove(each.Thing, each.Amount - fromBags, true);
        if (isSpent) _analytics.ResourcesSpend(stationId, each.Thing.Uid, objectId, each.Amount);
    }
    _itemsRefresh.Fire();
}
bool ContainersProxy::RemoveItem(const ThingType& thing, int amount, const StackContainer& container) {
    return amount > 0 && container.Remove(thing, amount);
}

}  // namespace items

SERVICE(items::ContainersProxy)
