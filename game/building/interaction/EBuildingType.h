#pragma once
#include "engine/core/Fields.h"

namespace building {

// What a player does with a placed piece when he uses it.
ENUM(EBuildingType, None, Station, Turret, Extractor, RecallPoint, QuestTrigger, LocationTeleport)

}  // namespace building
