#pragma once
#include "engine/core/Fields.h"

namespace craft {

// Why a station's recipe can't be made yet.
ENUM(RecipeCloseReason, Open, NotFoundInWorld, NotEnoughStationLevel, NotEnoughPlayerLevel)

}  // namespace craft
