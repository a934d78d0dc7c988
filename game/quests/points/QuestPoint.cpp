#include "game/quests/points/QuestPoint.h"

#include "engine/scene/ComponentType.h"

COMPONENT(quests::QuestPoint)
