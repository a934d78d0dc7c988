#include "game/framework/controls/JoysPlayer.h"

#include "game/framework/tables/Table.h"

TABLE(framework::JoysPlayerSettings, "JoysPlayerSettings")
