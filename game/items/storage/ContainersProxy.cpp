#include "game/items/storage/ContainersProxy.h"

#include "engine/container/Service.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Ingredient.h"

namespace items {

void ContainersProxy::RemoveItems(const std::vector<Ingredient>& ingredients, const StackContainer& container,
                                  const std::string& /*stationId*/, const std::string& /*objectId*/) {
    for (const Ingredient& each : ingredients) container.Remove(each.Thing, each.Amount, true);
}
bool ContainersProxy::RemoveItem(const ThingType& thing, int amount, const StackContainer& container) {
    return container.Remove(thing, amount);
}

}  // namespace items

STAND_IN(items::ContainersProxy)
