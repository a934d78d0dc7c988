#include "game/world/recall/RecallSettings.h"

#include "game/framework/tables/Table.h"

TABLE(world::RecallSettings, "RecallSettings")
