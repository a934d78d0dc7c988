#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct LevelUpSignal;
}
namespace engine {
class Later;
}
namespace player {
class ExperienceManager;
}

namespace quests {

struct IModernDailyQuests;

// Asks for daily quests as soon as the player is old enough, and as soon as their time has come.
class DailyQuestInitializer final : public engine::Implements<> {
public:
    DailyQuestInitializer(IModernDailyQuests& dailyQuests, player::ExperienceManager& experience,
                          app::LevelUpSignal& levelUp, engine::Later& later);
    void Init();
    bool IsInit() const;
    bool IsTime();  // the wait for new ones still runs
    std::string GetTime() const;

private:
    IModernDailyQuests& _dailyQuests;
    player::ExperienceManager& _experience;
};

}  // namespace quests
