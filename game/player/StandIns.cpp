// Whoever writes one of these classes gives it a file of its own, with its own line.

#include "engine/container/Service.h"
#include "game/player/death/DeathController.h"
#include "game/player/death/DropManCreator.h"
#include "game/player/death/ScoreItemsForGameOver.h"
#include "game/player/death/WatchManager.h"
#include "game/player/figure/SkinsData.h"
#include "game/player/skills/SkillsManager.h"

STAND_IN(player::DeathController)
STAND_IN(player::DropManCreator)
STAND_IN(player::ScoreItemsForGameOver)
STAND_IN(player::SkinsData)
STAND_IN(player::SkillsManager)
STAND_IN(player::WatchManager)
