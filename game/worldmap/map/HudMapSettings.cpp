#include "game/worldmap/map/HudMapSettings.h"

TABLE(worldmap::HudMapSettings, "HudMapSettings")
