#include "game/quests/actors/QuestActorSystem.h"

#include "engine/container/Service.h"

STAND_IN(quests::QuestActorSystem)
