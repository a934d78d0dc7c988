#include "game/markers/points/InteractivePointLongUnlocks.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/markers/points/InteractivePointsData.h"

#include <algorithm>

namespace markers {

static std::string KeyOf(const std::string& point, const std::string& recipe) { return point + "." + recipe; }

std::vector<LongUnlockRequirement> InteractivePointLongUnlocks::Get(const std::string& point,
                                                                    const std::string& recipe) const {
    std::vector<LongUnlockRequirement> requirements;
    const InteractivePointRecipeValue* row = _data.GetRecipe(recipe);
    if (!row) return requirements;
    const auto* paid = engine::FindBy(*_saved, &LongUnlockSaveValue::Uid, KeyOf(point, recipe));
    for (const InteractivePointRecipeRequirement& each : row->Requirements) {
        const std::size_t index = requirements.size();
        requirements.push_back({_items.Get(each.ItemUid), each.Amount, each.Rare,
                                paid && index < paid->CurrAmounts.size() ? paid->CurrAmounts[index] : 0,
                                _backpacks.GetInventoryWithChests().Count(each.ItemUid)});
    }
    return requirements;
}
bool InteractivePointLongUnlocks::IsMended(const std::string& point) const {
    return _statistics.GetEntry("repair." + point).Total > 0;
}
bool InteractivePointLongUnlocks::IsDone(const std::string& point, const std::string& recipe) const {
    return IsMended(point) || std::ranges::all_of(Get(point, recipe), &LongUnlockRequirement::IsDone);
}

void InteractivePointLongUnlocks::Fill(const std::string& point, const std::string& recipe) {
    std::vector<int> paid;
    for (const LongUnlockRequirement& each : Get(point, recipe)) {
        const int taken = Take(*each.Item, each.Amount - each.CurrentAmount);
        paid.push_back(each.CurrentAmount + taken);
        if (taken > 0) _analytics.PutItemToLongUnlock(point, each.Item->Uid.Uid, taken);
    }
    engine::FindOrAdd(*_saved, &LongUnlockSaveValue::Uid, KeyOf(point, recipe)).CurrAmounts = std::move(paid);
    _saved.Save();
    Changed.Fire();
    _itemsRefresh.Fire();
}
// Takes things of any rarity, first what he carries, and answers how many there were.
int InteractivePointLongUnlocks::Take(const items::Item& item, int count) const {
    int taken = 0;
    for (const auto* each : {&_backpacks.GetInventoryWithBags(), &_backpacks.GetInventoryWithChests()}) {
        const int here = std::min(count - taken, each->Count(item.Uid));
        if (here > 0 && each->Remove(item.Uid, here)) taken += here;
    }
    return taken;
}

}  // namespace markers

SERVICE(markers::InteractivePointLongUnlocks)
