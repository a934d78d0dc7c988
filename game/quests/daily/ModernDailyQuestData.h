#pragma once
// What the daily quests are about, and when new ones come.

#include "game/quests/core/ModernQuest.h"

namespace quests {

struct ModernDailyQuestData {
    std::vector<ModernQuestType> Types;  // a quest of each, in this order
    int RenewWaitHours = 0;              // once all are done
    int LevelForInit = 0;                // the player's, from which on there are any
    FIELDS(Types, RenewWaitHours, LevelForInit)
};

}  // namespace quests
