#include "game/loot/pickables/PickablesManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/pickables/Pickables.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"

namespace loot {

const Pickable* PickablesManager::Get(const std::string& uid) const { return _pickables.Get(uid); }

void PickablesManager::Take(const std::string& uid, bool withExperience, engine::Callback<> onSpaceEnough) {
    const Pickable* row = Get(uid);
    if (!row) return;
    _statisticsAdd.Fire("container.collected." + uid, 1);
    items::AddItemData found{.OnSpaceEnough = {this, [onSpaceEnough](bool) { onSpaceEnough(); }},
                             .Placement = "Pickable"};
    int total = 0;
    for (const ItemEntry& each : row->Items) {
        if (each.IsSpecial || each.Name == "Nothing") continue;
        const int count = each.Count(_random);
        total += count;
        found.Items.Put(each.Name, count);
        _statisticsAdd.Fire("resource.collected." + each.Name, count);
    }
    _addItem.Fire(found);
    if (withExperience) _addExperience.Fire(player::ExpType::Loot);
    _statisticsAdd.Fire("resource.collected.all", total);
}

}  // namespace loot

SERVICE(loot::PickablesManager)
