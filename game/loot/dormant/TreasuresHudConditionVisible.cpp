#include "game/loot/dormant/TreasuresHudConditionVisible.h"

#include "engine/container/Service.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/quests/core/QuestSignals.h"

namespace loot {

TreasuresHudConditionVisible::TreasuresHudConditionVisible(quests::ModernQuestsChange& quests,
                                                           creatures::AnxietyMax& max,
                                                           creatures::AnxietyChange& change) {
    constexpr float top = 100;
    quests.Listen(this, [this](const std::vector<quests::FullInfoQuest>& all) {
        for (const quests::FullInfoQuest& each : all)
            if (each.Uid() == "SearchHome" && each.IsIn(quests::ModernQuestState::Run)) _isVisible = true;
    });
    const auto show = [this](bool isQuiet) {
        _isVisible = isQuiet && quests::ModernQuestBlockService::CanShowTreasureHud();
    };
    max.Listen(this, [show](bool isMax) { show(!isMax); });
    change.Listen(this, [show](float anxiety, bool) { show(anxiety < top); });
}

}  // namespace loot

SERVICE(loot::TreasuresHudConditionVisible)
