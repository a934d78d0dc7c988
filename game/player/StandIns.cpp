// Whoever writes one of these classes gives it a file of its own, with its own line.

#include "engine/container/Service.h"
#include "game/player/death/DeathController.h"
#include "game/player/death/DropManCreator.h"
#include "game/player/death/ScoreItemsForGameOver.h"
#include "game/player/death/WatchManager.h"

STAND_IN(player::DeathController)
STAND_IN(player::DropManCreator)
STAND_IN(player::ScoreItemsForGameOver)
STAND_IN(player::WatchManager)
