#include "game/quests/treasures/TreasurePickSignals.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/quests/core/ModernQuestBlockService.h"

namespace quests {

void TreasurePickSignals::CheckAndFire(const loot::AbstractResComponentMarker* seen) {
    if (!ModernQuestBlockService::CanPickUpFirstSkull()) return;
    const bool sees = dynamic_cast<const loot::TreasureComponentMarker*>(seen);
    if (std::exchange(_isTreasureCheck, sees) != sees) _statisticsAdd.Fire(sees ? "treasure.near" : "treasure.far", 1);
}

}  // namespace quests

SERVICE(quests::TreasurePickSignals)
