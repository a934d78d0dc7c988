#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace quests {

struct Condition;
struct FullInfoQuest;

enum class QuestTrackSignalAction { StartTrack, StopTrack };

// The player, or the game for him, wants to be led through a quest, or no longer. To stop needs neither quest nor step.
struct QuestTrackSignal : engine::Signal<const FullInfoQuest*, const Condition*, QuestTrackSignalAction> {};
struct LocationTrackSignal : engine::Signal<std::string /*the place where the step is done*/> {};

}  // namespace quests
