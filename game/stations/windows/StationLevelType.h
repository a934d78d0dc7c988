#pragma once
#include "engine/core/Fields.h"

namespace stations {

// How a level, and what it brings, looks in a list. Upgrade: the next one, which can be had.
ENUM(StationLevelType, Open, Upgrade, Unavailable, Selected, ComingSoon)

}  // namespace stations
