#pragma once
#include "engine/core/Fields.h"

namespace player {

ENUM(ExpType, Loot, Station, Quest, Enemy, Monster, LevelUp, Building, Craft)  // what gives experience

}  // namespace player
