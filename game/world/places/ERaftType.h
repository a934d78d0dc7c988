#pragma once
#include "engine/core/Fields.h"

namespace world {

ENUM(ERaftType, None, Balloon, Island)  // the second is the skiff, the third the home raft

}  // namespace world
