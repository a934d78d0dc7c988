#include "game/items/storage/ContainersProxy.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Ingredient.h"

namespace items {

void ContainersProxy::RemoveItems(const std::vector<Ingredient>& ingredients, const StackContainer& container,
                                  const std::string& stationId, const std::string& objectId) {
    for (const Ingredient& each : ingredients)
        if (each.Amount > 0 && container.Remove(each.Thing, each.Amount, true))
            _analytics.ResourcesSpend(stationId, each.Thing.Uid, objectId, each.Amount);
    _itemsRefresh.Fire();
}
bool ContainersProxy::RemoveItem(const ThingType& thing, int amount, const StackContainer& container) {
    return amount > 0 && container.Remove(thing, amount);
}

}  // namespace items

SERVICE(items::ContainersProxy)
