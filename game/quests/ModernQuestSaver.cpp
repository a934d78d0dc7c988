#include "game/quests/ModernQuestSaver.h"

#include "engine/container/Service.h"

STAND_IN(quests::ModernQuestSaver)
