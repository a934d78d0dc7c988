#include "game/quests/treasures/TutorialTreasurePlace.h"

#include "engine/scene/ComponentType.h"

COMPONENT(quests::TutorialTreasurePlace)
