#include "game/world/recall/RecallSettings.h"

#include "game/app/settings/Table.h"

TABLE(world::RecallSettings, "RecallSettings")
