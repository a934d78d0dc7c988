#pragma once
#include "engine/container/Container.h"
#include "engine/core/Signal.h"
#include "game/quests/core/ModernQuest.h"

#include <set>

namespace app {
struct StatisticsHappened;
}

namespace quests {

struct ModernQuestsChange;

struct QuestCounterValue {
    int StoryCount = 0, NormalCount = 0, DailyCount = 0;
    bool operator==(const QuestCounterValue&) const = default;
};

// How many quests want the player's attention: one of the story that he hasn't looked at, those that wait for him to
// take what they pay, and, when there is nothing else, those that wait for his choice.
class QuestsCounter final : public engine::Implements<> {
public:
    QuestsCounter(ModernQuestsChange& change, app::StatisticsHappened& happened);
    int Count(ModernQuestKind kind) const;
    engine::Signal<> Changed;

private:
    void Recount();
    QuestCounterValue _count;
    std::vector<FullInfoQuest> _lastQuests;
    std::set<std::string> _clicked;  // seen in the journal
};

}  // namespace quests
