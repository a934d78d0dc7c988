#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
}

namespace items {

class PlayerBackpacksManager;
class StackContainer;
class ThingType;
struct Ingredient;

// Takes what a station or a building costs, and reports what was spent.
class ContainersProxy final : public engine::Implements<> {
public:
    ContainersProxy(PlayerBackpacksManager& backpacks, ads::AnalyticsRaft& analytics, app::ItemsRefresh& itemsRefresh)
        : _backpacks(backpacks), _analytics(analytics), _itemsRefresh(itemsRefresh) {}
    void RemoveItems(const std::vector<Ingredient>& ingredients, const StackContainer& container,
                     const std::string& stationId, const std::string& objectId);  // of each as much as there is
    bool RemoveItem(const ThingType& thing, int amount, const StackContainer& container);  // all of it or nothing

private:
    PlayerBackpacksManager& _backpacks;
    ads::AnalyticsRaft& _analytics;
    app::ItemsRefresh& _itemsRefresh;
};

}  // namespace items
