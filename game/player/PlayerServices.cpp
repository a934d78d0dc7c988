#include "game/player/PlayerServices.h"

#include "engine/container/Service.h"
#include "game/player/HealthManager.h"

STAND_IN(player::HealthManager)
STAND_IN(player::CharacteristicsManager)
STAND_IN(player::EffectsManager)
STAND_IN(player::SkillEffectsManager)
STAND_IN(player::SkillsManager)
STAND_IN(player::ScoreItemsForGameOver)
STAND_IN(player::DeathController)
