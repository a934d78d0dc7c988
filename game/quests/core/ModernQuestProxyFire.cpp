#include "game/quests/core/ModernQuestProxyFire.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ISourceDataAboutSort.h"
#include "game/quests/core/QuestSignals.h"

#include <algorithm>

namespace quests {

void ModernQuestProxyFire::FireQuestsChange() { _change.Fire(GetSortedQuests()); }

std::vector<FullInfoQuest> ModernQuestProxyFire::GetSortedQuests() const {
    std::vector<FullInfoQuest> quests = _saver.GetFullInfo();
    SortQuests(quests, ModernQuestKind::Normal);
    SortQuests(quests, ModernQuestKind::Daily);
    return quests;
}

// Quests of that kind change places among themselves, those of one rank never; all others stay where they are.
void ModernQuestProxyFire::SortQuests(std::vector<FullInfoQuest>& quests, ModernQuestKind kind) const {
    const std::vector<AboutSortValue> priorities = _sort.GetData(kind);
    const auto rank = [&](const FullInfoQuest& quest) {
        const auto* value = engine::FindBy(priorities, &AboutSortValue::Type, quest.DbValue->Type);
        const int doneFirst = quest.IsIn(ModernQuestState::Completed) ? 10000 : 0;
        return (value ? value->Priority : 0) + doneFirst;
    };
    std::vector<FullInfoQuest> sorted;
    std::ranges::copy_if(quests, std::back_inserter(sorted), [&](const auto& quest) { return quest.Is(kind); });
    std::ranges::stable_sort(sorted, std::greater(), rank);
    for (auto next = sorted.begin(); FullInfoQuest & quest : quests)
        if (quest.Is(kind)) quest = *next++;
}

}  // namespace quests

SERVICE(quests::ModernQuestProxyFire)
