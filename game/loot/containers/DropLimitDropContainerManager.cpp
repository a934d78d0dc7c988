#include "game/loot/containers/DropLimitDropContainerManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/storage/IStorage.h"
#include "game/loot/containers/LimitDrop.h"

#include <algorithm>

namespace loot {

using items::ItemForAdd;

DropLimitDropContainerManager::DropLimitDropContainerManager(Record collectedItems, LimitDrop& limits,
                                                             app::StatisticsHappened& happened)
    : _collectedItems(collectedItems), _limits(limits) {
    happened.Listen(this, &DropLimitDropContainerManager::OnHappened);
}
void DropLimitDropContainerManager::OnHappened(const std::string& key, int count) {
    constexpr std::string_view taken = "item.add.";
    if (!key.starts_with(taken)) return;
    const std::string item = key.substr(taken.size());
    if (_limits.GetLimit(item) < 0) return;
    engine::FindOrAdd(*_collectedItems, &ItemForAdd::Uid, item).Quantity += count;
    _collectedItems.Save();
}

int DropLimitDropContainerManager::GetNowAllowed(const std::string& item) const {
    const ItemForAdd* collected = engine::FindBy(*_collectedItems, &ItemForAdd::Uid, item);
    return std::max(0, _limits.GetLimit(item) - (collected ? collected->Quantity : 0));
}
void DropLimitDropContainerManager::CheckDrop(items::IStorage& found) {
    for (items::Cell& cell : found.Cells()) {
        if (!cell.Thing || _limits.GetLimit(cell.Thing->Uid.Uid) < 0) continue;
        const int allowed = GetNowAllowed(cell.Thing->Uid.Uid);
        if (cell.Quantity > allowed) cell.Remove(cell.Quantity - allowed);
    }
}

}  // namespace loot

SERVICE(loot::DropLimitDropContainerManager)
