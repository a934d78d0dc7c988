// Whoever writes one of these classes gives it a file of its own, with its own line.

#include "engine/container/Service.h"
#include "game/player/death/DropManCreator.h"

STAND_IN(player::DropManCreator)
