#include "game/quests/tracking/QuestTrackManager.h"

#include "engine/container/Service.h"

STAND_IN(quests::QuestTrackManager)
