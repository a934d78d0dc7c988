#pragma once
#include "engine/core/Fields.h"

namespace stations {

// How a cell of an extractor is opened.
ENUM(EProductionCellType, Free, Video, Ruby)

}  // namespace stations
