#include "game/quests/core/ModernQuestSaver.h"

#include "engine/container/Service.h"

STAND_IN(quests::ModernQuestSaver)
