#pragma once
#include "engine/core/Fields.h"

namespace stations {

// Disabled: to be bought. Waiting: in the main cell it cooks. Ready: to be taken.
ENUM(SequenceStationCellState, Disabled, Empty, Waiting, Ready)

}  // namespace stations
