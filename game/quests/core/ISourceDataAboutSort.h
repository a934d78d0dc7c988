#pragma once
// In which order quests are shown.

#include "game/quests/core/ModernQuest.h"

namespace quests {

struct AboutSortValue {
    ModernQuestType Type = ModernQuestType::NoType;
    int Priority = 0;
    FIELDS(Type, Priority)
};
struct AboutSortData {
    ModernQuestKind QuestKind = ModernQuestKind::Normal;
    std::vector<AboutSortValue> SortData;
    FIELDS(QuestKind, SortData)
};

struct ISourceDataAboutSort {
    virtual ~ISourceDataAboutSort() = default;
    virtual std::vector<AboutSortValue> GetData(ModernQuestKind kind) const = 0;
};

}  // namespace quests
