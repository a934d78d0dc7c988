#include "game/quests/daily/DailyQuestInitializer.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/LevelSignals.h"
#include "game/quests/daily/IModernDailyQuests.h"

namespace quests {

DailyQuestInitializer::DailyQuestInitializer(IModernDailyQuests& dailyQuests, player::ExperienceManager& experience,
                                             app::LevelUpSignal& levelUp, engine::Later& later)
    : _dailyQuests(dailyQuests), _experience(experience) {
    constexpr double first = 1, period = 60;
    levelUp.Listen(this, [this](int) { Init(); });
    later.Every(this, first, period, &DailyQuestInitializer::Init);
}
void DailyQuestInitializer::Init() { _dailyQuests.Init(_experience.PlayerLevel()); }
bool DailyQuestInitializer::IsInit() const { return _dailyQuests.IsInit(); }
bool DailyQuestInitializer::IsTime() {
    if (_dailyQuests.GetRemainingTime() > 0) return true;
    Init();
    return false;
}
std::string DailyQuestInitializer::GetTime() const {
    return framework::TimeUtil::GetHMSOfTicks(_dailyQuests.GetRemainingTime());
}

}  // namespace quests

SERVICE(quests::DailyQuestInitializer)
