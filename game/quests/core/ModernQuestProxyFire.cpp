#include "game/quests/core/ModernQuestProxyFire.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ISourceDataAboutSort.h"
#include "game/quests/core/QuestSignals.h"

namespace quests {

void ModernQuestProxyFire::FireQuestsChange() { _change.Fire(GetSortedQuests()); }

std::vector<FullInfoQuest> ModernQuestProxyFire::GetSortedQuests() const {
    std::vector<FullInfoQuest> quests = _saver.GetFullInfo();
    SortQuests(quests, ModernQuestKind::Normal);
    SortQuests(quests, ModernQuestKind::Daily);
    return quests;
}

// Quests of that kind change places among themselves; all others stay where they are.
void ModernQuestProxyFire::SortQuests(std::vector<FullInfoQuest>& quests, ModernQuestKind kind) const {
    const std::vector<AboutSortValue> priorities = _sort.GetData(kind);
    struct Place {
        FullInfoQuest* At;
        int Key;
    };
    std::vector<Place> places;
    for (FullInfoQuest& quest : quests) {
        if (!quest.Is(kind)) continue;
        const auto* value = engine::FindBy(priorities, &AboutSortValue::Type, quest.DbValue->Type);
        const int doneFirst = quest.IsIn(ModernQuestState::Completed) ? 10000 : 0;
        places.push_back({&quest, (value ? value->Priority : 0) + doneFirst});
    }
    for (std::size_t i = 0; i < places.size(); ++i)
        for (std::size_t j = i + 1; j < places.size(); ++j)
            if (places[j].Key > places[i].Key) {
                std::swap(*places[i].At, *places[j].At);
                std::swap(places[i].Key, places[j].Key);
            }
}

}  // namespace quests

SERVICE(quests::ModernQuestProxyFire)
