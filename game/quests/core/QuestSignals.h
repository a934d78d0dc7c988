#pragma once
// What becomes of quests. Whoever listens reads quests/core/ModernQuest.h too.

#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace quests {

struct FullInfoQuest;

struct ModernQuestsChange : engine::Signal<std::vector<FullInfoQuest>> {};  // all of them, as they are shown
struct ModernQuestStart : engine::Signal<FullInfoQuest> {};  // and once more for each that runs when a scene starts
struct ModernQuestConditionComplete : engine::Signal<FullInfoQuest, int /*step, from 0*/> {};
struct ModernQuestComplete : engine::Signal<FullInfoQuest> {};
struct ModernQuestGivePrize : engine::Signal<FullInfoQuest> {};
struct ModernQuestEndAndRewarded : engine::Signal<FullInfoQuest> {};
struct ModernQuestRun : engine::Signal<std::string /*uid*/, bool /*forceLookToMarker*/> {};  // asks for one

}  // namespace quests
