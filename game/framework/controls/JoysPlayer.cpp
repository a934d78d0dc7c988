#include "game/framework/controls/JoysPlayer.h"

#include "game/app/settings/Table.h"

TABLE(framework::JoysPlayerSettings, "JoysPlayerSettings")
