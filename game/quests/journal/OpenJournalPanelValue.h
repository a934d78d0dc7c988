#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>

namespace quests {

ENUM(TabNames, Empty = -1, StoryQuests = 0, DailyQuests = 1, Diary = 2, Achievements = 4, Perks = 5, NormalQuests = 6)

// On what the journal opens.
struct OpenJournalPanelValue {
    engine::Callback<> OnClose;
    TabNames Tab = TabNames::Empty;
    std::string Value;  // the diary's theme
};

}  // namespace quests
